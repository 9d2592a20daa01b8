import { useEffect } from 'react';
import type { CurrentPreviousExpectData } from '../../domain/lottery/CurrentPreviousExpectData';
import { LotteryUtil } from '../../services/lottery/LotteryUtil';
import { useAppState } from '../../store/useAppState';
import { useIsSeen } from '../page/Kept';
import { runAfterPaint } from '../runAfterPaint';

/** Returns the draws of these lotteries in the same order, and keeps them up to date while the component is visible. */
export const useDraws = (
  lotteryIds: readonly number[],
): readonly (CurrentPreviousExpectData | undefined)[] => {
  const isSeen = useIsSeen();
  // Callers may pass a new array with the same ids.
  const ids = JSON.stringify(lotteryIds);
  // Sending requests would delay the first paint.
  useEffect(
    () => (isSeen ? runAfterPaint(() => LotteryUtil.followDraws(JSON.parse(ids))) : undefined),
    [isSeen, ids],
  );
  return useAppState(({ currentPreviousExpectDataMap }) =>
    lotteryIds.map((id) => currentPreviousExpectDataMap[id]),
  );
};
