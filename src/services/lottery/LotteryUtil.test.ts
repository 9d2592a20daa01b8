import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { RuntimeData } from '../../device/RuntimeData';
import { CurrentPreviousExpectData } from '../../domain/lottery/CurrentPreviousExpectData';
import { LotteryResultApi } from '../../server/apis/LotteryResultApi';
import { RefreshCurrentPreviousExpectDataMapAction } from '../../store/slices/currentPreviousExpectDataMap';
import { RefreshLocalTimeAction } from '../../store/slices/localTime';
import { store } from '../../store/store';
import { LotteryUtil } from './LotteryUtil';

const start = new Date('2027-01-01T12:00:00').getTime();
const drawn = [{ isNumber: true, value: '7' }];

/** Draw 102 opens 10 s before the test. It closes after 50 s and is drawn after 60 s. */
const draws = (number = 102, extras: object = {}) => {
  const plan = (at: number) => ({
    expect: `20270101${at}`,
    shortExpect: String(at),
    betStartTime: start - 10_000 + (at - 102) * 60_000,
    betStopTime: start + 50_000 + (at - 102) * 60_000,
    opentime: start + 60_000 + (at - 102) * 60_000,
  });
  return CurrentPreviousExpectData.fromJson(
    { currentResultPlan: plan(number), previousResultPlan: plan(number - 1), ...extras },
    start,
  );
};

let lotteryId = 0;
const stored = () => store.getState().currentPreviousExpectDataMap[lotteryId];
const askDraws = vi.spyOn(LotteryResultApi, 'getCurrentPreviousExpect');
const askResult = vi.spyOn(LotteryResultApi, 'getLotteryResultByExpect');
const endings: (() => void)[] = [];
const follow = (id = lotteryId) => endings.push(LotteryUtil.followDraws([id]));

/** Lets seconds pass, with ticks that are slightly early or late, like real ones. */
const pass = async (seconds: number) => {
  for (let tick = 0; tick < seconds; tick++) {
    await vi.advanceTimersByTimeAsync(tick % 2 ? 1004 : 996);
    store.dispatch(RefreshLocalTimeAction(Date.now()));
  }
  await vi.advanceTimersByTimeAsync(0);
};

beforeEach(() => {
  vi.useFakeTimers({ now: start });
  RuntimeData.localTimeDifference = 0;
  lotteryId += 1;
  askDraws.mockReset().mockRejectedValue(new Error('no connection'));
  askResult.mockReset().mockResolvedValue({});
});
afterEach(() => {
  for (const end of endings.splice(0)) end();
  vi.useRealTimers();
});

describe('the count-down', () => {
  it.each([
    [-10_001, '00:00:00', '距20270101102期开盘'],
    [-10_000, '00:01:00', '距20270101102期截止'],
    [49_999, '00:00:00', '距20270101102期截止'],
    [50_000, '00:00:10', '距20270101102期封盘'],
    [60_000, '00:00:00', '数据加载中...'],
  ])('%i ms after the start has %s left: %s', (time, leftTimeString, currentExpectString) => {
    expect(LotteryUtil.buildLeftTimeString(draws(), start + time)).toEqual({
      leftTimeString,
      currentExpectString,
    });
  });

  it('uses the official clock, and can show the short number of the draw', () => {
    RuntimeData.localTimeDifference = 5000;
    const data = draws(102, { reviseSecondsToOfficial: 10 });
    expect(LotteryUtil.buildLeftTimeString(data, start, true)).toMatchObject({
      leftTimeString: '00:00:55',
      currentExpectString: '距102期截止',
    });
    expect(LotteryUtil.buildLeftTimeString(undefined, start)).toEqual({
      leftTimeString: '00:00:00',
      currentExpectString: '数据加载中...',
    });
  });
});

describe('following the draws of a lottery', () => {
  it('sends one request for all screens every three seconds until there are draws', async () => {
    follow();
    follow();
    await pass(7);
    expect(askDraws).toHaveBeenCalledTimes(3);
    askDraws.mockResolvedValue(
      draws(102, {
        previousResultPlan: { ...draws().currentResultPlan, listOpenCodeSplit: drawn },
      }),
    );
    await pass(2);
    expect(stored()?.currentResultPlan?.expect).toBe('20270101102');
    await pass(40);
    expect(askDraws).toHaveBeenCalledTimes(4);
    await pass(12);
    expect(askDraws).toHaveBeenCalledTimes(5);
    for (const end of endings.splice(0)) end();
    await pass(10);
    expect(askDraws).toHaveBeenCalledTimes(5);
  });

  it.each([
    [1090, 10],
    [1033, 2],
  ])(
    'requests the result of lottery %i %i times in ten seconds, until it is known',
    async (id, times) => {
      lotteryId = id;
      store.dispatch(RefreshCurrentPreviousExpectDataMapAction({ lotteryId, data: draws() }));
      follow();
      await pass(9);
      expect(askResult).toHaveBeenCalledTimes(times);
      askResult.mockResolvedValue({ opencode: '7', listOpenCodeSplit: drawn });
      await pass(20);
      expect(stored()?.previousResultPlan).toMatchObject({ expect: '20270101101', opencode: '7' });
      expect(askResult).toHaveBeenCalledTimes(times + 1);
    },
  );

  it('ignores a result that arrives after its draw has been replaced', async () => {
    let answer = (_: object) => {};
    askResult.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
    store.dispatch(RefreshCurrentPreviousExpectDataMapAction({ lotteryId, data: draws() }));
    follow();
    const next = draws(103);
    store.dispatch(RefreshCurrentPreviousExpectDataMapAction({ lotteryId, data: next }));
    answer({ opencode: '7', listOpenCodeSplit: drawn });
    await pass(0);
    expect(stored()).toBe(next);
  });

  it.each([
    ['keeps the clock', 3000, 0],
    ['sets a clock that is wrong', 30_000, -30_000],
  ])('%s when answers that took 4 s say that it is %i ms earlier', async (_, behind, result) => {
    store.dispatch(RefreshCurrentPreviousExpectDataMapAction({ lotteryId, data: draws() }));
    const answerLate = <T>(create: () => T) =>
      new Promise<T>((resolve) => setTimeout(() => resolve(create()), 4000));
    askResult.mockReturnValue(answerLate(() => ({ myServerTime: Date.now() - behind })));
    follow();
    await vi.advanceTimersByTimeAsync(4000);
    expect(RuntimeData.localTimeDifference).toBe(result);

    RuntimeData.localTimeDifference = 0;
    askDraws.mockReturnValue(answerLate(() => draws(102, { myServerTime: start - behind })));
    LotteryUtil.loadDraws(lotteryId);
    await vi.advanceTimersByTimeAsync(4000);
    expect(RuntimeData.localTimeDifference).toBe(result);
  });

  it('keeps the clock when the phone was asleep during a request', async () => {
    const answer = draws(102, { myServerTime: start - 3_600_000 });
    askDraws.mockImplementation(async () => {
      vi.setSystemTime(start + 3_600_000);
      return answer;
    });
    await LotteryUtil.loadDraws(lotteryId);
    expect(RuntimeData.localTimeDifference).toBe(0);
  });

  it('gives up a request that hangs, and ignores its late answer', async () => {
    let answer = (_: CurrentPreviousExpectData) => {};
    askDraws.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
    follow();
    await pass(9);
    expect(askDraws).toHaveBeenCalledOnce();
    askDraws.mockResolvedValue(draws(103));
    await pass(2);
    answer(draws(102));
    await pass(1);
    expect(stored()?.currentResultPlan?.shortExpect).toBe('103');
  });

  it('gives simultaneous callers one answer or one failure', async () => {
    await expect(LotteryUtil.loadDraws(lotteryId)).rejects.toThrow('no connection');
    const data = draws();
    askDraws.mockResolvedValueOnce(data);
    const questions = [LotteryUtil.loadDraws(lotteryId), LotteryUtil.loadDraws(lotteryId)];
    expect(await Promise.all(questions)).toEqual([data, data]);
    expect(askDraws).toHaveBeenCalledTimes(2);
    expect(stored()).toBe(data);
  });

  it('reports which current draws could not be loaded', async () => {
    const hasFailed = () => LotteryUtil.failedDraws.get().has(lotteryId);
    follow();
    expect(hasFailed()).toBe(false);
    await pass(1);
    expect(hasFailed()).toBe(true);
    await LotteryUtil.retryDraws(lotteryId);
    expect(hasFailed()).toBe(true);
    askDraws.mockResolvedValueOnce(CurrentPreviousExpectData.fromJson({}, start));
    await LotteryUtil.retryDraws(lotteryId);
    expect(hasFailed()).toBe(true);
    askDraws.mockResolvedValueOnce(draws());
    await LotteryUtil.retryDraws(lotteryId);
    expect(hasFailed()).toBe(false);
    // Known draws stay after a failed request.
    await expect(LotteryUtil.loadDraws(lotteryId)).rejects.toThrow('no connection');
    expect(hasFailed()).toBe(false);
  });
});
