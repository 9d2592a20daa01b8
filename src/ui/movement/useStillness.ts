import { useSyncExternalStore } from 'react';
import { useIsSeen } from '../page/Kept';

const wish = () => matchMedia('(prefers-reduced-motion: reduce)');

const subscribe = (listener: () => void) => {
  const query = wish();
  query.addEventListener('change', listener);
  return () => query.removeEventListener('change', listener);
};

/** Whether animations stop: the component is hidden, or the user prefers reduced motion. */
export const useStillness = () => {
  const isWished = useSyncExternalStore(subscribe, () => wish().matches);
  return !useIsSeen() || isWished;
};
