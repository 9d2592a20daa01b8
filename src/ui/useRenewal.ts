import { useEffect, useEffectEvent, useRef } from 'react';
import { useIsSeen } from './page/Kept';

/** Calls back when something has become out of date: at once, or as soon as somebody sees it again. */
export const useRenewal = (renew: () => void) => {
  const isSeen = useIsSeen();
  const isDue = useRef(false);
  const renewIfDue = useEffectEvent(() => {
    if (isDue.current) renew();
    isDue.current = false;
  });
  useEffect(() => {
    if (isSeen) renewIfDue();
  }, [isSeen]);
  return () => {
    if (isSeen) renew();
    else isDue.current = true;
  };
};
