import { useEffect, useRef } from 'react';
import { findSelectRefusal } from '../../domain/bets/findBetRefusal';
import { readSaleState } from '../../services/betting/readSaleState';
import { useAppState } from '../../store/useAppState';
import { showToast } from '../../ui/dialog/showToast';

/** Says once that the lottery rests or isn't sold. A page that opens before its draws are known leaves it to the taps. */
export const useSaleWarning = (lotteryId: number) => {
  const draws = useAppState((state) => state.currentPreviousExpectDataMap[lotteryId]);
  const isDone = useRef(false);
  useEffect(() => {
    const warning = findSelectRefusal(readSaleState(lotteryId, true));
    if (!warning || isDone.current) return;
    isDone.current = true;
    if (draws?.currentResultPlan) showToast(warning);
  }, [lotteryId, draws]);
};
