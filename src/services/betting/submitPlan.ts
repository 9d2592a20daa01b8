import { formatDecimal } from '../../domain/bets/formatDecimal';
import type { PrepareOrder } from '../../domain/bets/PrepareOrder';
import type { TraceChoice } from '../../domain/trace/planTrace';
import { LotteryOrderApi } from '../../server/apis/LotteryOrderApi';
import type { Outcome } from '../payments/Outcome';
import { submitPurchase } from './submitOrders';

/** Returns an order for each draw of a plan. The draws of a day have consecutive numbers. */
const listOrders = (order: PrepareOrder, count: number): readonly PrepareOrder[] =>
  Array.from({ length: count }, (_, index) => ({
    ...order,
    expect: /^\d+$/.test(order.expect)
      ? String(BigInt(order.expect) + BigInt(index))
      : order.expect,
  }));

export interface TracedBet {
  /** The order for the first draw. */
  readonly order: PrepareOrder;
  readonly choice: TraceChoice;
  readonly totalCost: number;
  readonly stopIfWon: boolean;
  readonly stopIfJumpout: boolean;
}

/** Buys an order for several draws. The server calculates the plan from the same choice as the client. */
export const submitPlan = ({ order, choice, totalCost, ...stops }: TracedBet): Promise<Outcome> => {
  const { traceModel, traceNumber, traceDoubleTimes, traceByPercent } = choice;
  const { traceMinWonPercent, traceMinWonAmount } = choice;
  const target = traceByPercent ? { traceMinWonPercent } : { traceMinWonAmount };
  return submitPurchase({
    orders: listOrders(order, traceNumber),
    cost: Math.round(totalCost * 1000),
    refusal: '提交失败，请重试',
    buy: () =>
      LotteryOrderApi.saveLotteryOrderPlan({
        lotteryId: order.lotteryInfo.id,
        bettingPlayMode: order.bettingPlayMode,
        bettingSubPlayModeCode: order.bettingSubPlayModeCode,
        returnRatio: order.returnRatio,
        traceStartExpect: order.expect,
        bettingContent: order.bettingContent,
        traceStartBettingEachMoney: formatDecimal(choice.traceUnitPrice * order.bettingMoneyUnit),
        traceStartBettingMoneyUnit: formatDecimal(order.bettingMoneyUnit),
        ...stops,
        traceDoubleTimes,
        traceNumber,
        ...(traceModel === 'doubly' ? { traceModelCode: 2 } : { traceModelCode: 3, ...target }),
      }),
  });
};
