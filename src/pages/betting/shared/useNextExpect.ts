import { useEffect, useEffectEvent } from 'react';
import type { PrepareOrder } from '../../../domain/bets/PrepareOrder';
import type { LotteryResultPlan } from '../../../domain/lottery/LotteryResultPlan';
import type { DialogHandle } from '../../../ui/dialog/openDialog';
import { useDraws } from '../../../ui/lottery/useDraws';
import { useIsSeen } from '../../../ui/page/Kept';

const moveTo = (order: PrepareOrder, draw: LotteryResultPlan | undefined): PrepareOrder =>
  draw?.expect === undefined || draw.expect === order.expect
    ? order
    : { ...order, expect: draw.expect, shortExpect: draw.shortExpect ?? '' };

interface Options {
  /** No question now; it comes afterwards if it still stands. */
  readonly isPaused?: boolean;
  /** Asks what is to become of the orders, or tells that it is over; gets them as they are for the current draws. */
  readonly ask: (nextOrders: readonly PrepareOrder[]) => DialogHandle;
}

/**
 * Follows the draws of orders that wait to be sold, and asks when one of them has given way to another. Gives the
 * orders for the draws in question, or as they are when there is no question.
 */
export const useNextExpect = (
  orders: readonly PrepareOrder[],
  { isPaused = false, ask }: Options,
): readonly PrepareOrder[] => {
  const draws = useDraws(orders.map(({ lotteryInfo }) => lotteryInfo.id));
  // Of several pages that wait, only the one on screen asks.
  const isResting = !useIsSeen() || isPaused;
  const nextOrders = isResting
    ? orders
    : orders.map((order, index) => moveTo(order, draws[index]?.currentResultPlan));
  const changes = nextOrders
    .filter((order, index) => order !== orders[index])
    .map(({ lotteryInfo, expect }) => `${lotteryInfo.id} ${expect}`)
    .join();

  const openQuestion = useEffectEvent(() => ask(nextOrders));
  useEffect(() => {
    if (!changes) return;
    // Yet another draw closes the question and asks anew.
    const question = openQuestion();
    return question.close;
  }, [changes]);

  return nextOrders;
};
