import { useEffect } from 'react';
import { LotteryResultApi } from '../../../server/apis/LotteryResultApi';
import { eventBus } from '../../../store/eventBus';
import { ExpectIsRefreshedEvent } from '../../../store/events/ExpectIsRefreshedEvent';
import { shareLoadOf } from '../../../store/shareLoad';
import { useObservable } from '../../../store/useObservable';

const findResults = shareLoadOf(LotteryResultApi.getLatelyTenLotteryResult, { isPublic: true });

/** The latest draws of a lottery, loaded when they are opened and after each draw while they stay open. */
export const useLatelyResults = (lotteryId: number, isOpen: boolean) => {
  const { state, load, reload } = findResults(lotteryId);
  useEffect(() => {
    if (!isOpen) return;
    load();
    return eventBus.listen(ExpectIsRefreshedEvent, (event) => {
      if (event.lotteryId === lotteryId) reload();
    });
  }, [isOpen, lotteryId, load, reload]);
  return { ...useObservable(state), reload };
};
