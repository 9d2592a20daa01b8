import { afterEach, expect, it, vi } from 'vitest';
import { LotteryOrderApi } from '../../server/apis/LotteryOrderApi';
import { eventBus } from '../../store/eventBus';
import { BetsChangedEvent } from '../../store/events/BetsChangedEvent';
import { RefreshAuthInfoAction } from '../../store/slices/authInfo';
import { store } from '../../store/store';
import { cancelOrder } from './cancelOrder';

vi.mock('../account/balance', () => ({
  renewBalance() {},
  reloadBalance() {},
  renewals: { get: () => 0 },
}));
afterEach(() => void vi.useRealTimers());

it('reloads the bets again after a lost answer, because the server may cancel late', async () => {
  vi.useFakeTimers();
  vi.stubGlobal('navigator', { onLine: true });
  store.dispatch(RefreshAuthInfoAction({ id: '7', sid: 'S7', loginTime: 0 }));
  vi.spyOn(LotteryOrderApi, 'cancelLotteryOrder').mockRejectedValue(new TypeError('lost'));
  const reload = vi.fn();
  eventBus.listen(BetsChangedEvent, reload);
  await cancelOrder('800001');
  expect(reload).toHaveBeenCalledOnce();
  await vi.advanceTimersByTimeAsync(10_000);
  expect(reload).toHaveBeenCalledTimes(2);
});
