import { useEffect, useEffectEvent, useRef } from 'react';
import { useIsSeen } from './page/Kept';

/** Returns a function that calls `renew` now or, if the component is hidden, when it is visible again. */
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
