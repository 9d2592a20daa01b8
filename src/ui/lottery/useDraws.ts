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
  // Callers may write the list anew each time; following begins again only for another one.
  const ids = JSON.stringify(lotteryIds);
  useEffect(() => (isSeen ? LotteryUtil.followDraws(JSON.parse(ids)) : undefined), [isSeen, ids]);
  return useAppState(({ currentPreviousExpectDataMap }) =>
    lotteryIds.map((id) => currentPreviousExpectDataMap[id]),
  );
};
