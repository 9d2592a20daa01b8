import { useEffect, useEffectEvent } from 'react';
import type { PrepareOrder } from '../../../domain/bets/PrepareOrder';
import { useAppState } from '../../../store/useAppState';
import { AidSubmitOrder } from './AidSubmitOrder';

interface Options {
  /** No question now; it comes afterwards if it still stands. */
  readonly isPaused: boolean;
  /** The user wants the order for the draw that is current now. */
  readonly onAgree: (order: PrepareOrder) => void;
  readonly onLeave: () => void;
}

/**
 * Asks what is to become of an order when its draw has given way to another. Gives the order for the draw in question,
 * or as it is when there is no question.
 */
export const useNextExpect = (
  order: PrepareOrder,
  { isPaused, onAgree, onLeave }: Options,
): PrepareOrder => {
  const { id } = order.lotteryInfo;
  const current = useAppState((state) => state.currentPreviousExpectDataMap[id]?.currentResultPlan);
  const nextExpect = isPaused || current?.expect === order.expect ? undefined : current?.expect;
  const nextOrder =
    nextExpect === undefined
      ? order
      : { ...order, expect: nextExpect, shortExpect: current?.shortExpect ?? '' };

  const ask = useEffectEvent(() =>
    AidSubmitOrder.showDialogBetToNextExpect({
      okPressed: () => onAgree(nextOrder),
      canclePressed: onLeave,
      closePressed: onLeave,
    }),
  );
  useEffect(() => {
    if (nextExpect === undefined) return;
    // Yet another draw closes the question and asks anew.
    const question = ask();
    return question.close;
  }, [nextExpect]);

  return nextOrder;
};
