import { useEffect } from 'react';
import { LotteryResultApi } from '../../../server/apis/LotteryResultApi';
import { ExpectIsRefreshedEvent } from '../../../store/events/ExpectIsRefreshedEvent';
import { shareLoadOf } from '../../../store/shareLoad';
import { useEvent } from '../../../store/useEvent';
import { useObservable } from '../../../store/useObservable';

const findResults = shareLoadOf(LotteryResultApi.getLatelyTenLotteryResult, { isPublic: true });

/** The latest draws of a lottery, loaded when they are opened and after each draw while they stay open. */
export const useLatelyResults = (lotteryId: number, isOpen: boolean) => {
  const { state, load, reload } = findResults(lotteryId);
  useEffect(() => {
    if (isOpen) load();
  }, [isOpen, load]);
  useEvent(ExpectIsRefreshedEvent, (event) => {
    if (isOpen && event.lotteryId === lotteryId) reload();
  });
  return { ...useObservable(state), reload };
};
