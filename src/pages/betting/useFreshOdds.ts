import { useEffect, useRef } from 'react';
import { useAppState } from '../../store/useAppState';
import type { Betting } from './createBetting';

const DAY_MS = 86_400_000;
/** The draws are dated by the clock of Beijing. */
const BEIJING_MS = 8 * 3_600_000;

/** Asks for the odds again when the draws reach another day, and when the client comes back to the foreground. */
export const useFreshOdds = ({ lottery, renewOdds }: Betting) => {
  const day = useAppState(({ currentPreviousExpectDataMap }) => {
    const opentime = currentPreviousExpectDataMap[lottery.id]?.currentResultPlan?.opentime;
    return opentime === undefined ? undefined : Math.floor((opentime + BEIJING_MS) / DAY_MS);
  });
  const lastDay = useRef(day);

  useEffect(() => {
    if (day === undefined || day === lastDay.current) return;
    if (lastDay.current !== undefined) renewOdds();
    lastDay.current = day;
  }, [day, renewOdds]);

  useEffect(() => {
    const react = () => {
      if (document.visibilityState === 'visible') renewOdds();
    };
    document.addEventListener('visibilitychange', react);
    return () => document.removeEventListener('visibilitychange', react);
  }, [renewOdds]);
};
