import { useEffect, useRef } from 'react';
import { findSelectRefusal } from '../../domain/bets/findBetRefusal';
import { readSaleState } from '../../services/betting/readSaleState';
import { useAppState } from '../../store/useAppState';
import { showToast } from '../../ui/dialog/showToast';
import { useIsSeen } from '../../ui/page/Kept';

/**
 * Warns once, as soon as the page is visible, if the lottery is resting or not on sale. If the draws are still unknown, the
 * first tap shows the reason instead.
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
