import { PrepareOrder } from '../../domain/bets/PrepareOrder';
import { LotteryOrderApi } from '../../server/apis/LotteryOrderApi';
import { isRefusal, OapError } from '../../server/OapError';
import { eventBus } from '../../store/eventBus';
import { BetsChangedEvent } from '../../store/events/BetsChangedEvent';
import { store } from '../../store/store';
import type { Outcome } from '../payments/Outcome';
import { isPaying, pay } from '../payments/pay';
import { awaitPayouts } from './awaitPayouts';
import { removeFromCart } from './removeFromCart';

const refuse = (message: string): Outcome => ({ kind: 'refused', code: '', message });

const explainRefusal = ({ code, message }: OapError, withoutReason: string): string => {
  if (code !== 'expect_expire') return message || withoutReason;
  // The message begins with the number of the draw.
  const expect = message.split(',')[0];
  return expect ? `第${expect}期投注已截止` : '本期投注已截止';
};

interface Purchase {
  /** The orders that are bought. A plan has one for each of its draws. */
  readonly orders: readonly PrepareOrder[];
  /** Makes the one call that buys. Returns false if the server refuses without a reason. */
  readonly buy: () => Promise<boolean>;
  /** The total cost, in thousandths. */
  readonly cost: number;
  /** The message for a refusal without a reason. */
  readonly refusal?: string;
}

const kind = 'bet';

/** Returns whether a purchase of bets is pending. */
export const isBuyingBets = (pending?: readonly string[]) => isPaying(kind, pending);

/** The orders of the last purchase. */
let sentOrders: readonly PrepareOrder[] = [];

/** Returns whether a pending purchase includes the order, so that it can't be withdrawn any more. */
export const isBeingBought = ({ localId }: PrepareOrder) =>
  isBuyingBets() && sentOrders.some((order) => order.localId === localId);

/**
 * Buys bets. Once they are placed, or may be, removes their orders from the cart and renews the balance after each
 * draw.
 */
export const submitPurchase = ({
  orders,
  buy,
  cost,
  refusal = '投注失败，请重试',
}: Purchase): Promise<Outcome> => {
  const buyer = store.getState().authInfo?.id;
  const reloadBets = () => eventBus.post(new BetsChangedEvent());
  return pay({
    kind,
    name: '投注',
    readMessage: () => '投注成功，祝您中奖',
    unknownText:
      '网络异常，暂时无法确认是否投注成功。请先核对余额和投注记录中的“未开奖”，以免重复投注。',
    cost,
    async send() {
      sentOrders = orders;
      const isPlaced = await buy().catch((error) => {
        if (!isRefusal(error)) throw error;
        throw new OapError(error.code, explainRefusal(error, refusal));
      });
      if (!isPlaced) throw new OapError('', refusal);
    },
    onMoved() {
      removeFromCart(orders);
      awaitPayouts(orders, buyer);
      reloadBets();
    },
    // The buyer is told to look for the bets before buying again.
    onLate: reloadBets,
  });
};

/** Buys the orders together. */
export const submitOrders = async (orders: readonly PrepareOrder[]): Promise<Outcome> => {
  if (store.getState().isLogin && orders.length === 0) return refuse('请先选择一注');
  if (!orders.every(PrepareOrder.canWin)) return refuse('赔率更新中，请稍后再试');
  return submitPurchase({
    orders,
    cost: orders.reduce((sum, { totalMoney }) => sum + Math.round(totalMoney * 1000), 0),
    buy: () =>
      LotteryOrderApi.saveLotteryOrder({
        orderList: `[${orders.map(PrepareOrder.toJson).join()}]`,
      }),
  });
};
