import { expect, it, vi } from 'vitest';
import { Money } from '../../domain/money/Money';
import { RefreshAuthInfoAction } from '../../store/slices/authInfo';
import { RefreshLocalTimeAction } from '../../store/slices/localTime';
import { store } from '../../store/store';
import { savings, transferIntoSavings } from './savings';

const { ask } = vi.hoisted(() => ({ ask: vi.fn() }));
vi.mock('../../server/apis/YebApi', () => ({
  YebApi: { getYebConfig: ask, transferIn: () => Promise.reject(new TypeError('lost')) },
}));
vi.mock('./balance', () => ({ renewBalance() {}, reloadBalance() {}, renewals: { get: () => 0 } }));

it('shows no outdated savings after a transfer, whatever its answer was', async () => {
  vi.stubGlobal('navigator', { onLine: true });
  store.dispatch(RefreshAuthInfoAction({ id: '7', sid: 'S1', loginTime: 0 }));
  const config = (cent: number) => ({ money: Money.fromCent(cent) }) as never;
  savings.set(config(1000));

  ask.mockResolvedValueOnce(config(3000));
  await transferIntoSavings('2', '');
  await vi.waitFor(() => expect(savings.state.get().value).toEqual(config(3000)));

  ask.mockRejectedValueOnce(new TypeError('lost')).mockReturnValue(new Promise(() => {}));
  await transferIntoSavings('2', '');
  await vi.waitFor(() => expect(savings.state.get().value).toBeUndefined());
});

it('reloads the savings again after a lost answer, because the transfer may be late', async () => {
  vi.useFakeTimers();
  savings.set({ money: Money.fromCent(1000) } as never);
  ask.mockReset().mockResolvedValue({});
  await transferIntoSavings('2', '');
  expect(ask).toHaveBeenCalledTimes(1);
  await vi.advanceTimersByTimeAsync(10_000);
  vi.useRealTimers();
  expect(ask).toHaveBeenCalledTimes(2);
});

it('reloads the savings at midnight, because they show the interest of the day', async () => {
  const noon = new Date(2027, 0, 2, 12).getTime();
  store.dispatch(RefreshLocalTimeAction(noon));
  savings.set({ money: Money.fromCent(1000) } as never);
  ask.mockReset().mockResolvedValue({});
  store.dispatch(RefreshLocalTimeAction(noon + 11 * 3_600_000));
  expect(ask).not.toHaveBeenCalled();
  store.dispatch(RefreshLocalTimeAction(noon + 12 * 3_600_000));
  expect(ask).toHaveBeenCalledOnce();
});
