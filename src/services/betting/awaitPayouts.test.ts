import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { PrepareOrder } from '../../domain/bets/PrepareOrder';
import { CurrentPreviousExpectData } from '../../domain/lottery/CurrentPreviousExpectData';
import { LotteryInfo } from '../../domain/lottery/LotteryInfo';
import { LotteryResult } from '../../domain/lottery/LotteryResult';
import { LotteryResultApi } from '../../server/apis/LotteryResultApi';
import { RefreshAuthInfoAction } from '../../store/slices/authInfo';
import { store } from '../../store/store';
import { renewBalance } from '../account/balance';
import { startClock } from '../clock';
import { awaitPayouts } from './awaitPayouts';

vi.mock('../account/balance', () => ({ renewBalance: vi.fn() }));

const minute = 60_000;
const start = new Date('2027-01-01T12:00:00').getTime();

/** Draw 98 is on sale in the first minute, 99 in the second; the balls of each fall 20 seconds after its end. */
const describeDraw = (number: number) => {
  const opentime = start + (number - 97) * minute;
  return {
    expect: `20270101${number}`,
    betStartTime: opentime - minute,
    betStopTime: opentime,
    opentime,
    ...(Date.now() >= opentime + 20_000 && {
      opencode: '7',
      listOpenCodeSplit: [{ isNumber: true, value: '7' }],
    }),
  };
};
const findCurrent = () => 98 + Math.floor((Date.now() - start) / minute);

const askDraws = vi
  .spyOn(LotteryResultApi, 'getCurrentPreviousExpect')
  .mockImplementation(async () =>
    CurrentPreviousExpectData.fromJson(
      {
        currentResultPlan: describeDraw(findCurrent()),
        previousResultPlan: describeDraw(findCurrent() - 1),
      },
      Date.now(),
    ),
  );
const askResult = vi
  .spyOn(LotteryResultApi, 'getLotteryResultByExpect')
  .mockImplementation(async ({ expect }) =>
    LotteryResult.fromJson(describeDraw(Number(expect?.slice(8)))),
  );

let lotteryId = 0;
const bet = (number: number, buyer = 'linxia') => {
  const order = PrepareOrder.create(LotteryInfo.fromJson({ id: lotteryId }), 2);
  awaitPayouts([{ ...order, expect: `20270101${number}` }], buyer);
};
const logIn = (id?: string) =>
  store.dispatch(RefreshAuthInfoAction({ loginTime: 0, ...(id && { id }) }));
const pass = (seconds: number) => vi.advanceTimersByTimeAsync(seconds * 1000);
const countQuestions = () => askDraws.mock.calls.length + askResult.mock.calls.length;

beforeEach(() => {
  vi.useFakeTimers({ now: start });
  startClock();
  lotteryId += 1;
  logIn('linxia');
  vi.clearAllMocks();
});
afterEach(() => vi.useRealTimers());

it('renews the balance after the result of each draw, and then sends no more requests', async () => {
  bet(98);
  bet(98);
  await pass(75);
  bet(99);
  expect(renewBalance).not.toHaveBeenCalled();
  await pass(15);
  expect(renewBalance).toHaveBeenCalledTimes(1);
  await pass(40);
  expect(renewBalance).toHaveBeenCalledTimes(1);
  await pass(20);
  expect(renewBalance).toHaveBeenCalledTimes(2);
  const questions = countQuestions();
  await pass(600);
  expect(countQuestions()).toBe(questions);
});

it('notices a result that came while the phone was asleep', async () => {
  bet(98);
  await pass(1);
  vi.setSystemTime(start + 3.5 * minute);
  await pass(10);
  expect(renewBalance).toHaveBeenCalledTimes(1);
});

it('sends no requests after a logout until the same member returns', async () => {
  bet(98);
  await pass(1);
  logIn();
  vi.clearAllMocks();
  await pass(100);
  logIn('other');
  await pass(100);
  expect(countQuestions()).toBe(0);
  expect(renewBalance).not.toHaveBeenCalled();
  logIn('linxia');
  await pass(30);
  expect(renewBalance).toHaveBeenCalledTimes(1);
});
