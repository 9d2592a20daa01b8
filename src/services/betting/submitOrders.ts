import { checkConnectivity } from '../../device/connectivity';
import { debugLog } from '../../device/debugLog';
import { PrepareOrder } from '../../domain/bets/PrepareOrder';
import { LotteryOrderApi } from '../../server/apis/LotteryOrderApi';
import { isRefusal, isSessionEnd, networkErrorText, type OapError } from '../../server/OapError';
import { eventBus } from '../../store/eventBus';
import { BetsChangedEvent } from '../../store/events/BetsChangedEvent';
import { createObservable } from '../../store/observable';
import { store } from '../../store/store';
import { countRemainder, followPayment, recheckBalance, renewBalance } from '../account/balance';
import { awaitPayouts } from './awaitPayouts';
import { removeFromCart } from './removeFromCart';

/** What has become of a purchase. */
export type SubmitResult =
  | { readonly kind: 'placed' | 'loggedOut' | 'sessionEnded' | 'lowBalance' }
  /** Certainly not placed; the message says why. */
  | { readonly kind: 'refused'; readonly message: string }
  /** It may have been placed: no readable answer came. */
  | { readonly kind: 'unknown' };

const refuse = (message: string): SubmitResult => ({ kind: 'refused', message });

const readRefusal = ({ code, message }: OapError, refusal: string): SubmitResult => {
  if (isSessionEnd(code)) return { kind: 'sessionEnded' };
  if (code === 'error_not_enough_balance') return { kind: 'lowBalance' };
  if (code !== 'expect_expire') return refuse(message || refusal);
  // The message begins with the number of the draw.
  const expect = message.split(',')[0];
  return refuse(expect ? `第${expect}期投注已截止` : '本期投注已截止');
};

/** The one call of a purchase, which gives false when the server refuses it. */
type Buy = (sessionId: string | undefined) => Promise<boolean>;

interface Purchase {
  /** What is bought, each order for its draw. */
  readonly orders: readonly PrepareOrder[];
  readonly buy: Buy;
  /** What all of it costs, in thousandths. */
  readonly cost: number;
  /** What to say where the server refuses without a reason. */
  readonly refusal?: string;
}

const send = async ({ buy, refusal = '投注失败，请重试' }: Purchase): Promise<SubmitResult> => {
  try {
    if ((await checkConnectivity()) === 'none') return refuse(networkErrorText);
    return (await buy(store.getState().authInfo?.sid)) ? { kind: 'placed' } : refuse(refusal);
  } catch (error) {
    debugLog(`purchase: ${error}`);
    return isRefusal(error) ? readRefusal(error, refusal) : { kind: 'unknown' };
  }
};

/** A purchase is on its way to the server. */
export const isSubmitting = createObservable(false);

/**
 * Makes a purchase, and no other until its result is known: the second of two quick presses, or a new try while the
 * first still hangs, would buy twice. Once it is made, or may be, its orders leave the cart, and the balance is asked for
 * now and after each of their draws.
 */
export const submitPurchase = async (purchase: Purchase): Promise<SubmitResult> => {
  const { isLogin, authInfo } = store.getState();
  if (!isLogin) return { kind: 'loggedOut' };
  if (isSubmitting.get()) return refuse('正在提交，请稍候');
  const before = countRemainder(0);
  const remainder = countRemainder(purchase.cost);
  isSubmitting.set(true);
  const result = await followPayment(send(purchase));
  if (result.kind === 'placed' || result.kind === 'unknown') {
    removeFromCart(purchase.orders);
    awaitPayouts(purchase.orders, authInfo?.id);
    eventBus.post(new BetsChangedEvent());
    renewBalance(remainder);
  } else recheckBalance(before);
  isSubmitting.set(false);
  return result;
};

/** Buys the orders together. */
export const submitOrders = async (orders: readonly PrepareOrder[]): Promise<SubmitResult> => {
  if (store.getState().isLogin && orders.length === 0) return refuse('请先选择一注');
  if (!orders.every(PrepareOrder.canWin)) return refuse('赔率更新中，请稍后再试');
  return submitPurchase({
    orders,
    cost: orders.reduce((sum, { totalMoney }) => sum + Math.round(totalMoney * 1000), 0),
    buy(sessionId) {
      const orderList = `[${orders.map(PrepareOrder.toJson).join()}]`;
      return LotteryOrderApi.saveLotteryOrder({ sessionId, orderList });
    },
  });
};
