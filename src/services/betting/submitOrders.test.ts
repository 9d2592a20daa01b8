import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { getSettings } from '../../device/settings';
import { PrepareOrder } from '../../domain/bets/PrepareOrder';
import { LotteryInfo } from '../../domain/lottery/LotteryInfo';
import { decryptText, encryptText } from '../../server/cipher';
import { eventBus } from '../../store/eventBus';
import { BetsChangedEvent } from '../../store/events/BetsChangedEvent';
import { RefreshAuthInfoAction } from '../../store/slices/authInfo';
import { PrepareOrderListAction } from '../../store/slices/prepareOrderList';
import { store } from '../../store/store';
import { renewBalance } from '../account/balance';
import { awaitPayouts } from './awaitPayouts';
import { isBeingBought, submitOrders } from './submitOrders';

const { cipherKey } = getSettings();
const lottery = LotteryInfo.fromJson({ id: 1033, code: 'ffk3' });
const cart = ['大', '小', '单'].map((bettingContent) =>
  PrepareOrder.create(lottery, 2, {
    bettingContent,
    rowCheckedBarList: [],
    totalCount: 1,
    bonusList: [{ odds: 1.98, times: 1 }],
  }),
);

const orders = cart.slice(0, 2);

const answer =
  (body: unknown, code = 'success', message = '') =>
  async () =>
    new Response(encryptText(JSON.stringify({ header: { code, message }, body }), cipherKey));
const refusal = (code: string, message = '') => answer(null, code, message);
const hang = (_: string, { signal }: RequestInit) =>
  new Promise<never>((_, reject) => signal?.addEventListener('abort', () => reject(signal.reason)));

vi.mock('../account/balance', () => ({
  renewBalance: vi.fn(),
  reloadBalance: vi.fn(),
  renewals: { get: () => 0 },
}));
vi.mock('./awaitPayouts', () => ({ awaitPayouts: vi.fn() }));
const checkBalance = vi.hoisted(() => vi.fn());
vi.mock('../payments/watchBalance', () => ({ watchBalance: () => checkBalance }));

const reloadBets = vi.fn();
eventBus.listen(BetsChangedEvent, reloadBets);

const logIn = (id: string) =>
  store.dispatch(RefreshAuthInfoAction({ id, sid: `S${id}`, loginTime: 0 }));

beforeEach(() => {
  vi.useFakeTimers();
  vi.stubGlobal('navigator', { onLine: true });
  vi.clearAllMocks();
  logIn('1');
  store.dispatch(PrepareOrderListAction({ type: 'set', data: cart }));
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

it.each([
  ['true', answer(true), { kind: 'placed' }],
  ['false', answer(false), { kind: 'refused', message: '投注失败，请重试' }],
  ['neither', answer('true'), { kind: 'unknown' }],
  [
    'a low balance',
    refusal('error_not_enough_balance', '余额不足'),
    { kind: 'refused', code: 'error_not_enough_balance', message: '余额不足' },
  ],
  [
    'a closed draw',
    refusal('expect_expire', '20270101404,投注已截止'),
    { kind: 'refused', message: '第20270101404期投注已截止' },
  ],
  [
    'a stopped lottery',
    refusal('lottery_closed', '该彩种已停售'),
    { kind: 'refused', message: '该彩种已停售' },
  ],
  [
    'an ended session',
    refusal('expire_session'),
    { kind: 'refused', message: '登录已失效，操作未执行。' },
  ],
  ['a bad status', async () => new Response('', { status: 504 }), { kind: 'unknown' }],
  ['garbage', async () => new Response('garbage'), { kind: 'unknown' }],
  ['a lost connection', () => Promise.reject(new TypeError('Failed')), { kind: 'unknown' }],
  ['nothing', hang, { kind: 'unknown' }],
])('sends once and handles %s', async (_, respond, result) => {
  const fetch = vi.fn(respond);
  vi.stubGlobal('fetch', fetch);
  const submission = submitOrders(orders);
  await vi.advanceTimersByTimeAsync(60_000);
  expect(await submission).toMatchObject(result);
  await vi.advanceTimersByTimeAsync(600_000);
  expect(fetch).toHaveBeenCalledOnce();
  const mayHaveMovedMoney = ['placed', 'unknown'].includes(result.kind);
  // After a lost answer, the server may place the bets a moment later.
  const renewalCount = { placed: 1, unknown: 2 }[result.kind] ?? 0;
  expect(renewBalance).toHaveBeenCalledTimes(renewalCount);
  expect(reloadBets).toHaveBeenCalledTimes(renewalCount);
  expect(awaitPayouts).toHaveBeenCalledTimes(mayHaveMovedMoney ? 1 : 0);
  expect(store.getState().prepareOrderList).toEqual(mayHaveMovedMoney ? cart.slice(2) : cart);
  if (mayHaveMovedMoney) expect(checkBalance).toHaveBeenCalledWith(4000, true);
});

it('awaits the payouts for the buyer, who may have logged out before the answer', async () => {
  vi.stubGlobal('fetch', () => {
    logIn('2');
    return answer(true)();
  });
  await submitOrders(orders);
  expect(awaitPayouts).toHaveBeenCalledExactlyOnceWith(orders, '1');
});

it('knows which orders of the cart are being bought', async () => {
  vi.stubGlobal('fetch', hang);
  const submission = submitOrders(orders);
  await vi.advanceTimersByTimeAsync(1000);
  expect(cart.map(isBeingBought)).toEqual([true, true, false]);
  await vi.advanceTimersByTimeAsync(60_000);
  await submission;
  expect(cart.some(isBeingBought)).toBe(false);
});

it('sends all orders in one list', async () => {
  const fetch = vi.fn(async (_url: string, _init: { body: URLSearchParams }) => answer(true)());
  vi.stubGlobal('fetch', fetch);
  await submitOrders(orders);
  const body = fetch.mock.calls[0]?.[1].body.get('requestBody') ?? '';
  const { orderList } = JSON.parse(decryptText(body, cipherKey));
  expect(JSON.parse(orderList)).toMatchObject([
    { lotteryId: 1033, bettingContent: '大', totalMoney: 2 },
    { lotteryId: 1033, bettingContent: '小', totalMoney: 2 },
  ]);
});

it.each([
  ['without a login', { loginTime: 0 }, true, orders, { kind: 'loggedOut', mayBePlaced: false }],
  ['without orders', undefined, true, [], { kind: 'refused', message: '请先选择一注' }],
  [
    'without odds',
    undefined,
    true,
    orders.map((order) => ({ ...order, bonusList: [{ odds: 0, times: 1 }] })),
    { kind: 'refused', message: '赔率更新中，请稍后再试' },
  ],
  [
    'without a connection',
    undefined,
    false,
    orders,
    { kind: 'refused', message: '网络异常，请稍后再试' },
  ],
])('sends nothing %s', async (_, authInfo, onLine, list, result) => {
  const fetch = vi.fn();
  vi.stubGlobal('fetch', fetch);
  vi.stubGlobal('navigator', { onLine });
  if (authInfo) store.dispatch(RefreshAuthInfoAction(authInfo));
  expect(await submitOrders(list)).toMatchObject(result);
  expect(fetch).not.toHaveBeenCalled();
});
