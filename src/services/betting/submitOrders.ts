import { checkConnectivity } from '../../device/connectivity';
import { debugLog } from '../../device/debugLog';
import { PrepareOrder } from '../../domain/bets/PrepareOrder';
import { LotteryOrderApi } from '../../server/apis/LotteryOrderApi';
import { isSessionEnd } from '../../server/HttpUtil';
import { isRefusal, networkErrorText, type OapError } from '../../server/OapError';
import { createObservable } from '../../store/observable';
import { store } from '../../store/store';
import { renewBalance } from '../account/balance';
import { awaitPayouts } from './awaitPayouts';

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

const send = async (buy: Buy, refusal: string): Promise<SubmitResult> => {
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
 * first still hangs, would buy twice. Whatever may have moved money has the balance asked for again. `refusal` is what
 * to say where the server gives no reason.
 */
export const submitPurchase = async (
  buy: Buy,
  refusal = '投注失败，请重试',
): Promise<SubmitResult> => {
  if (!store.getState().isLogin) return { kind: 'loggedOut' };
  if (isSubmitting.get()) return refuse('正在提交，请稍候');
  isSubmitting.set(true);
  const result = await send(buy, refusal);
  isSubmitting.set(false);
  if (result.kind === 'placed' || result.kind === 'unknown') renewBalance();
  return result;
};

/** Buys the orders together. */
export const submitOrders = async (orders: readonly PrepareOrder[]): Promise<SubmitResult> => {
  const { isLogin, authInfo } = store.getState();
  if (isLogin && orders.length === 0) return refuse('请先选择一注');
  const result = await submitPurchase((sessionId) => {
    const orderList = `[${orders.map(PrepareOrder.toJson).join()}]`;
    return LotteryOrderApi.saveLotteryOrder({ sessionId, orderList });
  });
  if (result.kind === 'placed' || result.kind === 'unknown') awaitPayouts(orders, authInfo?.id);
  return result;
};
