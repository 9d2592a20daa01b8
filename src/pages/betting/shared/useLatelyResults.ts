import { useEffect, useEffectEvent, useState } from 'react';
import type { LatelyOpenResults } from '../../../domain/lottery/LatelyOpenResults';
import { LotteryResultApi } from '../../../server/apis/LotteryResultApi';
import { createLoad } from '../../../store/createLoad';
import { ExpectIsRefreshedEvent } from '../../../store/events/ExpectIsRefreshedEvent';
import { useEvent } from '../../../store/useEvent';
import { useObservable } from '../../../store/useObservable';

/**
 * The latest draws of a lottery, loaded when they are opened and after each draw while they stay open. They are
 * forgotten with the page: after a while away, old ones would pass for recent when the next load fails.
 */
export const useLatelyResults = (lotteryId: number, isOpen: boolean) => {
  const [{ state, run }] = useState(() => createLoad<LatelyOpenResults>());
  const reload = () => void run(() => LotteryResultApi.getLatelyTenLotteryResult(lotteryId));
  const refresh = useEffectEvent(reload);
  useEffect(() => {
    if (isOpen) refresh();
  }, [isOpen]);
  useEvent(ExpectIsRefreshedEvent, (event) => {
    if (isOpen && event.lotteryId === lotteryId) reload();
  });
  return { ...useObservable(state), reload };
};
