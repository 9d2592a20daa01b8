// @vitest-environment jsdom
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { tabNotices } from '../../device/tabNotices';
import { HttpUtil, isMovingMoney } from '../../server/HttpUtil';
import { OapError } from '../../server/OapError';
import { eventBus } from '../../store/eventBus';
import { MoneyMissingEvent } from '../../store/events/NoteEvents';
import { RefreshAuthInfoAction } from '../../store/slices/authInfo';
import { store } from '../../store/store';
import { reloadBalance } from '../account/balance';
import { keptOutcomes } from './keptOutcomes';
import { pay } from './pay';

let balance = 0;
vi.spyOn(HttpUtil, 'call').mockImplementation(async (_method, _version, _params, read) =>
  read({ cent: balance, amount: String(balance / 1000) }),
);
const reportMissing = vi.fn();
eventBus.listen(MoneyMissingEvent, reportMissing);

let session = 0;
const logIn = (id?: string) => {
  session += 1;
  store.dispatch(RefreshAuthInfoAction({ loginTime: 0, ...(id && { id, sid: `S${session}` }) }));
};
const settle = () => new Promise((resolve) => setTimeout(resolve, 5));
const refusal = (code: string) => Promise.reject(new OapError(code, '余额不足'));
const listMessages = async (payer: string) =>
  [...(await keptOutcomes.list(payer)).values()].map(
    ({ title, message }) => `${title}: ${message}`,
  );
/** Lists what the member would be told if the client were reloaded now. */
const listAfterReload = async (payer: string) => {
  await keptOutcomes.list(payer); // Waits for the last write.
  vi.resetModules();
  const { keptOutcomes: reloaded } = await import('./keptOutcomes');
  return [...(await reloaded.list(payer)).values()].map(({ message }) => message);
};
const payFor = (name: string, answer: Promise<unknown>, cost?: number) =>
  pay({ kind: name, name, cost, send: () => answer });
const createAnswer = () => {
  const answer = { arrive: () => {}, fail: (_: unknown) => {} };
  const promise = new Promise<void>((resolve, reject) => {
    Object.assign(answer, { arrive: resolve, fail: reject });
  });
  return { ...answer, promise };
};

beforeEach(async () => {
  localStorage.clear();
  balance = 10_000;
  logIn('7');
  await reloadBalance();
  reportMissing.mockClear();
});

it.each([
  ['an answer', async () => 1, { kind: 'placed', value: 1, message: '转账成功' }],
  ['a refusal', () => refusal('x'), { kind: 'refused', code: 'x', message: '余额不足' }],
  [
    'the end of the session',
    () => refusal('expire_session'),
    { kind: 'refused', message: '登录已失效，操作未执行。' },
  ],
  ['a lost answer', () => refusal('network_error'), { kind: 'unknown' }],
  ['an unreadable answer', () => Promise.reject(new SyntaxError('id')), { kind: 'unknown' }],
])('turns %s into an outcome and keeps nothing for later', async (_, send, outcome) => {
  vi.useFakeTimers();
  expect(await pay({ kind: 'x', name: '转账', send })).toMatchObject(outcome);
  await vi.advanceTimersByTimeAsync(3000);
  vi.useRealTimers();
  expect(await listAfterReload('7')).toEqual([]);
});

it('keeps an outcome in case the client reloads right after the answer', async () => {
  await payFor('转账', Promise.resolve());
  expect(await listMessages('7')).toEqual([]);
  expect(await listAfterReload('7')).toEqual(['转账成功']);
});

it('forgets an outcome that the payer has confirmed, even if they log out right after it', async () => {
  vi.useFakeTimers();
  await payFor('转账', Promise.resolve());
  document.body.click();
  logIn('8');
  await vi.advanceTimersByTimeAsync(3000);
  vi.useRealTimers();
  expect(await listAfterReload('7')).toEqual([]);
});

describe('an outcome that the payer had no time to read', () => {
  const isHidden = vi.spyOn(document, 'visibilityState', 'get');
  afterEach(() => {
    vi.useRealTimers();
    isHidden.mockReturnValue('visible');
  });

  it('is kept for their next login if the session ends right after the answer', async () => {
    vi.useFakeTimers();
    await payFor('转账', Promise.resolve());
    logIn('8');
    await vi.advanceTimersByTimeAsync(3000);
    expect(await listMessages('7')).toEqual(['转账: 转账成功']);
  });

  it('is kept for the next start while another app covers the client', async () => {
    vi.useFakeTimers();
    isHidden.mockReturnValue('hidden');
    await payFor('转账', Promise.resolve());
    await vi.advanceTimersByTimeAsync(60_000);
    expect(await listAfterReload('7')).toEqual(['转账成功']);

    isHidden.mockReturnValue('visible');
    document.dispatchEvent(new Event('visibilitychange'));
    await vi.advanceTimersByTimeAsync(3000);
    expect(await listAfterReload('7')).toEqual([]);
  });
});

it('keeps an outcome for the payer even if the browser stores nothing', async () => {
  const fail = () => {
    throw new DOMException('full', 'QuotaExceededError');
  };
  const storing = vi.spyOn(Storage.prototype, 'setItem').mockImplementation(fail);
  logIn('72');
  const answer = createAnswer();
  const pending = payFor('转账', answer.promise);
  await settle();
  logIn('8');
  answer.arrive();
  await pending;
  const messages = await listMessages('72');
  storing.mockRestore();
  expect(messages).toEqual(['转账: 转账成功']);
});

it('makes one payment of a kind at a time', async () => {
  const first = createAnswer();
  const send = vi.fn(() => first.promise);
  const payment = { kind: 'savings', name: '转入', send };
  const pending = pay(payment);
  expect(await payFor('other', Promise.resolve())).toMatchObject({ kind: 'placed' });
  expect(await pay(payment)).toEqual({ kind: 'busy' });
  first.arrive();
  await pending;
  expect(send).toHaveBeenCalledOnce();
  expect(await pay(payment)).toMatchObject({ kind: 'placed' });
});

it('lets the next member pay although the last one still waits for an answer', async () => {
  payFor('bet', new Promise(() => {}));
  await settle();
  logIn('72');
  expect(await payFor('bet', Promise.resolve())).toMatchObject({ kind: 'placed' });
});

it('charges no other member who logs in before the payment is sent', async () => {
  logIn('70');
  const send = vi.fn(async () => 1);
  const pending = pay({ kind: 'x', name: '转账', send });
  logIn('8');
  expect(await pending).toEqual({ kind: 'loggedOut', mayBePlaced: false });
  expect(send).not.toHaveBeenCalled();
  expect(await listMessages('70')).toEqual(['转账: 登录已失效，操作未执行。']);
});

it.each([
  [
    'arrives after the logout',
    (answer: { arrive: () => void }) => answer.arrive(),
    '转账: 转账成功',
  ],
  [
    'is lost after the logout',
    (answer: { fail: (error: unknown) => void }) => answer.fail(new TypeError('lost')),
    '转账: 网络异常，暂时无法确认是否成功。请先核对余额，以免重复操作。',
  ],
  [
    'is a refusal because of the logout',
    (answer: { fail: (error: unknown) => void }) =>
      answer.fail(new OapError('invalid_session', '请先登录')),
    '转账: 登录已失效，操作未执行。',
    false,
  ],
])(
  'keeps an outcome for the payer when the answer %s',
  async (_, end, message, mayBePlaced = true) => {
    logIn('71');
    const answer = createAnswer();
    const pending = payFor('转账', answer.promise);
    await settle();
    logIn('7');
    end(answer);
    expect(await pending).toEqual({ kind: 'loggedOut', mayBePlaced });
    expect(await listMessages('7')).toEqual([]);
    expect(await listMessages('71')).toEqual([message]);
  },
);

it('renews the balance of a payer who has logged out here and in again in another tab', async () => {
  const renewed = vi.spyOn(tabNotices, 'post');
  logIn('71');
  const answer = createAnswer();
  const pending = payFor('转账', answer.promise);
  await settle();
  logIn();
  answer.arrive();
  await pending;
  expect(renewed).toHaveBeenCalledWith('balance', '71');
});

it('finds a payment whose tab was closed before the answer', async () => {
  payFor('转账', new Promise(() => {}));
  await settle();
  expect(await listMessages('7')).toEqual([]);
  expect(await listAfterReload('7')).toEqual([
    '网络异常，暂时无法确认是否成功。请先核对余额，以免重复操作。',
  ]);
});

it('shows a charge that follows a lost answer', async () => {
  vi.useFakeTimers();
  await payFor('x', refusal('network_error'));
  await vi.advanceTimersByTimeAsync(2000);
  balance = 7000;
  await vi.advanceTimersByTimeAsync(10_000);
  vi.useRealTimers();
  expect(store.getState().userBalance?.cent).toBe(7000);
});

it('suspects a double charge even if the browser refuses locks', async () => {
  const refuse = () => Promise.reject(new DOMException('denied', 'SecurityError'));
  vi.stubGlobal('navigator', { onLine: true, locks: { request: refuse, query: refuse } });
  balance = 4000;
  await payFor('x', Promise.resolve(), 3000);
  await settle();
  vi.unstubAllGlobals();
  expect(reportMissing).toHaveBeenCalledOnce();
});

it.each([
  ['what it cost', 7000, 0],
  ['less, since a bet has won', 9000, 0],
  ['more, since it was charged twice', 4000, 1],
])('checks the next balance when a payment has taken %s', async (_, left, reports) => {
  balance = left;
  await payFor('x', Promise.resolve(), 3000);
  await settle();
  expect(store.getState().userBalance?.cent).toBe(left);
  expect(reportMissing).toHaveBeenCalledTimes(reports);
});

it.each([
  ['is lower', 4000, 1],
  ['is as before', 10_000, 0],
])('checks the balance after a refusal, which %s', async (_, left, reports) => {
  balance = left;
  await payFor('x', refusal('error_not_enough_balance'), 6000);
  await settle();
  expect(store.getState().userBalance?.cent).toBe(left);
  expect(reportMissing).toHaveBeenCalledTimes(reports);
});

it('suspects no payment while another one moves money too', async () => {
  const slow = createAnswer();
  const pending = payFor('slow', slow.promise, 3000);
  isMovingMoney.set(true);
  // The server has charged both, but the first answer is late.
  balance = 6000;
  await payFor('x', Promise.resolve(), 1000);
  await settle();
  isMovingMoney.set(false);
  slow.arrive();
  await pending;
  await settle();
  expect(reportMissing).not.toHaveBeenCalled();
});

it('suspects no payment because an earlier one is charged late', async () => {
  const held = new Set<{ readonly name: string }>();
  const request = async (name: string, _: object, work: (lock: object) => unknown) => {
    const lock = { name };
    held.add(lock);
    await work(lock);
    held.delete(lock);
  };
  const locks = { request, query: async () => ({ held: [...held] }) };
  vi.stubGlobal('navigator', { onLine: true, locks });
  vi.useFakeTimers();
  await payFor('x', refusal('network_error'), 3000);
  await vi.advanceTimersByTimeAsync(2000);
  balance = 6000;
  await payFor('y', Promise.resolve(), 1000);
  await vi.advanceTimersByTimeAsync(10_000);
  vi.useRealTimers();
  vi.unstubAllGlobals();
  expect(reportMissing).not.toHaveBeenCalled();
});

it('suspects no payment if money moves into a game meanwhile', async () => {
  const answer = createAnswer();
  const pending = payFor('x', answer.promise, 1000);
  isMovingMoney.set(true);
  balance = 0;
  answer.arrive();
  await pending;
  await settle();
  isMovingMoney.set(false);
  expect(reportMissing).not.toHaveBeenCalled();
});

it("suspects no payment because of the next member's balance", async () => {
  vi.mocked(HttpUtil.call).mockRejectedValueOnce(new TypeError('lost'));
  await payFor('x', Promise.resolve(), 1000);
  logIn('8');
  balance = 0;
  await reloadBalance();
  await settle();
  expect(reportMissing).not.toHaveBeenCalled();
});

it('follows payments in other tabs of the same member', async () => {
  balance = 4000;
  const notify = (newValue: string) =>
    dispatchEvent(new StorageEvent('storage', { key: 'notice.balance', newValue }));
  notify('8 1');
  await settle();
  expect(store.getState().userBalance?.cent).toBe(10_000);
  notify('7 2');
  await settle();
  expect(store.getState().userBalance?.cent).toBe(4000);
  balance = 3000;
  await payFor('x', Promise.resolve(), 1000);
  await settle();
  expect(reportMissing).not.toHaveBeenCalled();
});
