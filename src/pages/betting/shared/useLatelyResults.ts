import { useEffect, useEffectEvent, useState } from 'react';
import type { LatelyOpenResults } from '../../../domain/lottery/LatelyOpenResults';
import { LotteryResultApi } from '../../../server/apis/LotteryResultApi';
import { createLoad } from '../../../store/createLoad';
import { ExpectIsRefreshedEvent } from '../../../store/events/ExpectIsRefreshedEvent';
import { useEvent } from '../../../store/useEvent';
import { useObservable } from '../../../store/useObservable';

/**
 * Loads the latest draws of a lottery when they open, and after each draw while they stay open. Pages don't share them:
 * if a later load failed, old draws would look recent.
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
