import { useEffect, useRef } from 'react';
import { findSelectRefusal } from '../../domain/bets/findBetRefusal';
import { readSaleState } from '../../services/betting/readSaleState';
import { useAppState } from '../../store/useAppState';
import { showToast } from '../../ui/dialog/showToast';
import { useIsSeen } from '../../ui/page/Kept';

/**
 * Says once, as soon as the page can be seen, that the lottery rests or isn't sold. A page that opens before its draws
 * are known leaves it to the taps.
 */
export const useSaleWarning = (lotteryId: number) => {
  const draws = useAppState((state) => state.currentPreviousExpectDataMap[lotteryId]);
  const isSeen = useIsSeen();
  const isDone = useRef(false);
  useEffect(() => {
    if (!isSeen || isDone.current) return;
    const warning = findSelectRefusal(readSaleState(lotteryId, true));
    if (!warning) return;
    isDone.current = true;
    if (draws?.currentResultPlan) showToast(warning);
  }, [lotteryId, draws, isSeen]);
};
