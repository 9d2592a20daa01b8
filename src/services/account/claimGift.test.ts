import { beforeEach, expect, it, vi } from 'vitest';
import { OapError } from '../../server/OapError';
import { shareLoad } from '../../store/shareLoad';
import { RefreshAuthInfoAction } from '../../store/slices/authInfo';
import { store } from '../../store/store';
import { claimGift } from './claimGift';

vi.mock('./balance', () => ({ renewBalance() {}, reloadBalance() {}, renewals: { get: () => 0 } }));

/** The server never answers, so a value on screen is the client's own. */
const ask = vi.fn(() => new Promise<{ money: number }>(() => {}));
const figures = shareLoad(ask);
const readMoney = () => figures.state.get().value?.money;
const claim = (send: () => Promise<string>) =>
  claimGift({ kind: 'gift', send, figures, markClaimed: () => ({ money: 0 }) });

const logIn = (id: string) =>
  store.dispatch(RefreshAuthInfoAction({ id, sid: `S${id}`, loginTime: 0 }));

beforeEach(() => {
  vi.stubGlobal('navigator', { onLine: true });
  logIn('7');
  figures.set({ money: 8 });
  ask.mockClear();
});

it.each([
  ['claimed after an answer', async () => '已领取', 'placed', 0, 0],
  ['available after a refusal', () => Promise.reject(new OapError('x', '')), 'refused', 8, 1],
  ['claimed after a lost answer', () => Promise.reject(new TypeError('lost')), 'unknown', 0, 1],
])('shows a gift as %s', async (_, send, kind, money, reloads) => {
  const claiming = claim(send);
  expect(readMoney()).toBe(0);
  // The answer to an earlier request.
  figures.set({ money: 8 });
  expect(readMoney()).toBe(0);
  expect(await claiming).toMatchObject({ kind });
  expect(readMoney()).toBe(money);
  expect(ask).toHaveBeenCalledTimes(reloads);
  figures.set({ money: 3 });
  expect(readMoney()).toBe(3);
});

it('ignores figures that the server sent before the claim, but that arrive after it', async () => {
  let arrive = (_: { money: number }) => {};
  ask.mockReturnValueOnce(new Promise((resolve) => (arrive = resolve)));
  const claiming = claim(async () => '已领取');
  figures.reload();
  await claiming;
  arrive({ money: 8 });
  await Promise.resolve();
  expect(readMoney()).toBe(0);
});

it('reloads the figures again after a lost answer, because the gift may be paid out late', async () => {
  vi.useFakeTimers();
  await claim(() => Promise.reject(new TypeError('lost')));
  figures.set({ money: 8 });
  ask.mockClear();
  await vi.advanceTimersByTimeAsync(10_000);
  vi.useRealTimers();
  expect(ask).toHaveBeenCalledOnce();
});

it("changes nothing in the next member's figures", async () => {
  let refuse = (_: unknown) => {};
  const claiming = claim(() => new Promise((_, reject) => (refuse = reject)));
  await vi.waitFor(() => expect(readMoney()).toBe(0));
  logIn('8');
  figures.set({ money: 5 });
  expect(readMoney()).toBe(5);
  refuse(new OapError('x', ''));
  await claiming;
  expect(readMoney()).toBe(5);
});
