// @vitest-environment jsdom
import { act } from 'react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { CurrentPreviousExpectData } from '../../domain/lottery/CurrentPreviousExpectData';
import { LotteryResultApi } from '../../server/apis/LotteryResultApi';
import { LotteryUtil } from '../../services/lottery/LotteryUtil';
import { RefreshLocalTimeAction } from '../../store/slices/localTime';
import { store } from '../../store/store';
import { mount } from '../../testing/mount';
import { useLocalTime } from '../useLocalTime';
import { useDraws } from './useDraws';

const start = new Date('2027-01-01T12:00:00').getTime();
const askDraws = vi
  .spyOn(LotteryResultApi, 'getCurrentPreviousExpect')
  .mockImplementation(async (lotteryId) => {
    // Each draw is named after its lottery, so the rendered text shows whose draw sits at which
    // place.
    const plan = { expect: `${lotteryId}`, betStartTime: 0, betStopTime: 0, opentime: 0 };
    return CurrentPreviousExpectData.fromJson(
      { currentResultPlan: { ...plan, opentime: start + 60_000 }, previousResultPlan: plan },
      Date.now(),
    );
  });
vi.spyOn(LotteryResultApi, 'getLotteryResultByExpect').mockResolvedValue({});

const CountDown = () => (useLocalTime() - start) / 1000;

const followDraws = vi.spyOn(LotteryUtil, 'followDraws');

const Cart = ({ orders }: { readonly orders: readonly number[] }) => {
  const draws = useDraws(orders);
  return (
    <>
      {draws.map((data) => data?.currentResultPlan?.expect ?? '-').join()} <CountDown />
    </>
  );
};

// The clock begins at `start`, so the countdown shows the seconds that have passed: 1, then 101.
beforeEach(() => void vi.useFakeTimers({ now: start }));
afterEach(() => void vi.useRealTimers());

it('keeps draws and time up to date while visible', async () => {
  const { place, render } = await mount(<Cart orders={[1033, 1042]} />);
  const show = (isSeen: boolean) => render(<Cart orders={[1033, 1042]} />, isSeen);
  // Moves the fake clock, which `Date.now()` follows, before the store gets the time. Dispatched
  // first, the time would lag behind by these seconds.
  const pass = (seconds: number) =>
    act(async () => {
      await vi.advanceTimersByTimeAsync(seconds * 1000);
      store.dispatch(RefreshLocalTimeAction(Date.now()));
    });

  await pass(1);
  expect(place.textContent).toBe('1033,1042 1');
  await show(false);
  // The opening time, 60 seconds after `start`, goes by here, yet the hidden component neither
  // asks again nor renders the new time.
  await pass(100);
  expect(place.textContent).toBe('1033,1042 1');
  expect(askDraws).toHaveBeenCalledTimes(2);
  await show(true);
  expect(place.textContent).toBe('1033,1042 101');
  // Gives `runAfterPaint` a moment to call `followDraws`, which asks for both lotteries again: 2 +
  // 2 = 4 requests.
  await pass(0.1);
  expect(askDraws).toHaveBeenCalledTimes(4);
  // `show` passes a new array with the same ids. `useDraws` compares their JSON, so its effect
  // doesn't run again, and `followDraws` keeps its two calls, one for each time the component
  // became visible.
  await show(true);
  await pass(0.1);
  expect(followDraws).toHaveBeenCalledTimes(2);
});
