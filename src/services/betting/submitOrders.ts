import { checkConnectivity } from '../../device/connectivity';
import { debugLog } from '../../device/debugLog';
import { PrepareOrder } from '../../domain/bets/PrepareOrder';
import { LotteryOrderApi } from '../../server/apis/LotteryOrderApi';
import { isSessionEnd } from '../../server/HttpUtil';
import { networkErrorText, OapError } from '../../server/OapError';
import { eventBus } from '../../store/eventBus';
import { RefreshUserBalanceEvent } from '../../store/events/RefreshUserBalanceEvent';
import { createObservable } from '../../store/observable';
import { store } from '../../store/store';
import { awaitPayout } from '../account/balance';

/** What has become of submitted orders. */
export type SubmitResult =
  | { readonly kind: 'placed' | 'loggedOut' | 'sessionEnded' | 'lowBalance' }
  /** Certainly not placed; the message says why. */
  | { readonly kind: 'refused'; readonly message: string }
  /** They may have been placed: no readable answer came. */
  | { readonly kind: 'unknown' };

const refuse = (message: string): SubmitResult => ({ kind: 'refused', message });

/** A bad status can come from a gateway behind which the bets were placed all the same. */
const isRefusal = (error: unknown): error is OapError =>
  error instanceof OapError && error.code !== 'network_error';

const readRefusal = ({ code, message }: OapError): SubmitResult => {
  if (isSessionEnd(code)) return { kind: 'sessionEnded' };
  if (code === 'error_not_enough_balance') return { kind: 'lowBalance' };
  if (code !== 'expect_expire') return refuse(message || '投注失败，请重试');
  // The message begins with the number of the draw.
  const expect = message.split(',')[0];
  return refuse(expect ? `第${expect}期投注已截止` : '本期投注已截止');
};

const send = async (orders: readonly PrepareOrder[]): Promise<SubmitResult> => {
  try {
    if ((await checkConnectivity()) === 'none') return refuse(networkErrorText);
    const orderList = `[${orders.map(PrepareOrder.toJson).join()}]`;
    const sessionId = store.getState().authInfo?.sid;
    const isPlaced = await LotteryOrderApi.saveLotteryOrder({ sessionId, orderList });
    return isPlaced ? { kind: 'placed' } : refuse('投注失败，请重试');
  } catch (error) {
    debugLog(`save.lottery.order: ${error}`);
    return isRefusal(error) ? readRefusal(error) : { kind: 'unknown' };
  }
};

/** Orders are on their way to the server. */
export const isSubmitting = createObservable(false);

/**
 * Sends the orders together, once, and no others until their result is known: the second of two quick presses, or a
 * new try while the first still hangs, would buy twice. Whatever may have moved money has the balance asked for again.
 */
export const submitOrders = async (orders: readonly PrepareOrder[]): Promise<SubmitResult> => {
  if (!store.getState().isLogin) return { kind: 'loggedOut' };
  if (orders.length === 0) return refuse('请先选择一注');
  if (isSubmitting.get()) return refuse('正在提交，请稍候');
  isSubmitting.set(true);
  const result = await send(orders);
  isSubmitting.set(false);
  if (result.kind === 'placed' || result.kind === 'unknown') {
    eventBus.post(new RefreshUserBalanceEvent());
    orders.forEach(awaitPayout);
  }
  return result;
};
