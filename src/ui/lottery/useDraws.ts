import { useEffect } from 'react';
import type { CurrentPreviousExpectData } from '../../domain/lottery/CurrentPreviousExpectData';
import { LotteryUtil } from '../../services/lottery/LotteryUtil';
import { useAppState } from '../../store/useAppState';
import { useIsSeen } from '../page/Kept';

/** The draws of these lotteries, in the same order. They are kept fresh while the component can be seen. */
export const useDraws = (
  lotteryIds: readonly number[],
): readonly (CurrentPreviousExpectData | undefined)[] => {
  const isSeen = useIsSeen();
  useEffect(() => (isSeen ? LotteryUtil.followDraws(lotteryIds) : undefined), [isSeen, lotteryIds]);
  return useAppState(({ currentPreviousExpectDataMap }) =>
    lotteryIds.map((id) => currentPreviousExpectDataMap[id]),
  );
};
