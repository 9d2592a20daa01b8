import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useAppState } from '../../store/useAppState';
import { useIsSeen } from '../../ui/page/Kept';
import type { Betting } from './createBetting';
import { AidSubmitOrder } from './shared/AidSubmitOrder';

const DAY_MS = 86_400_000;
/** Draws are dated in Beijing time. */
const BEIJING_MS = 8 * 3_600_000;

/**
 * Reloads the odds when the draws reach another day and when the client returns to the foreground. If that changes the
 * selected numbers, shows a toast, on a covered page once the user returns to it.
 */
export const useFreshOdds = ({ lottery, renewOdds }: Pick<Betting, 'lottery' | 'renewOdds'>) => {
  const day = useAppState(({ currentPreviousExpectDataMap }) => {
    const opentime = currentPreviousExpectDataMap[lottery.id]?.currentResultPlan?.opentime;
    return opentime === undefined ? undefined : Math.floor((opentime + BEIJING_MS) / DAY_MS);
  });
  const lastDay = useRef(day);
  const [hasNews, setHasNews] = useState(false);
  const isSeen = useIsSeen();

  const renew = useEffectEvent(async () => {
    if (await renewOdds()) setHasNews(true);
  });

  useEffect(() => {
    if (day === undefined || day === lastDay.current) return;
    if (lastDay.current !== undefined) renew();
    lastDay.current = day;
  }, [day]);

  useEffect(() => {
    const renewIfVisible = () => {
      if (document.visibilityState === 'visible') renew();
    };
    document.addEventListener('visibilitychange', renewIfVisible);
    return () => document.removeEventListener('visibilitychange', renewIfVisible);
  }, []);

  useEffect(() => {
    if (!isSeen || !hasNews) return;
    setHasNews(false);
    AidSubmitOrder.showNewOdds();
  }, [isSeen, hasNews]);
};
