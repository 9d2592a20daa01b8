import { useSyncExternalStore } from 'react';
import { useIsSeen } from '../page/Kept';

const wish = () => matchMedia('(prefers-reduced-motion: reduce)');

const subscribe = (listener: () => void) => {
  const query = wish();
  query.addEventListener('change', listener);
  return () => query.removeEventListener('change', listener);
};

/** Whether nothing is to move: the user has asked the system for less movement, or nobody sees it. */
export const useStillness = () => {
  const isWished = useSyncExternalStore(subscribe, () => wish().matches);
  return !useIsSeen() || isWished;
};
