import { useEffect, useEffectEvent } from 'react';
import type { PrepareOrder } from '../../../domain/bets/PrepareOrder';
import type { LotteryResultPlan } from '../../../domain/lottery/LotteryResultPlan';
import { useIsOnTop } from '../../../navigation/PageContext';
import type { DialogHandle } from '../../../ui/dialog/openDialog';
import { useDraws } from '../../../ui/lottery/useDraws';

const moveTo = (order: PrepareOrder, draw: LotteryResultPlan | undefined): PrepareOrder =>
  draw?.expect === undefined || draw.expect === order.expect
    ? order
    : { ...order, expect: draw.expect, shortExpect: draw.shortExpect ?? '' };

interface Options {
  /** Postpones the question. */
  readonly isPaused?: boolean;
  /** Opens the question. Receives the orders as they would be for the current draws. */
  readonly ask: (nextOrders: readonly PrepareOrder[]) => DialogHandle;
}

/**
 * Follows the draws of unsold orders, and opens a question when one has closed. Returns the orders as the question
 * offers them, or unchanged.
 */
export const useNextExpect = (
  orders: readonly PrepareOrder[],
  { isPaused = false, ask }: Options,
): readonly PrepareOrder[] => {
  const draws = useDraws(orders.map(({ lotteryInfo }) => lotteryInfo.id));
  // The cart and a plan from it can be open together. Only the page on top asks.
  const isResting = !useIsOnTop() || isPaused;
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
    // If yet another draw closes, a new question replaces this one.
    const question = openQuestion();
    return question.close;
  }, [changes]);

  return nextOrders;
};
