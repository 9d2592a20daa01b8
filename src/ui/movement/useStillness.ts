import { useSyncExternalStore } from 'react';

const wish = () => matchMedia('(prefers-reduced-motion: reduce)');

const subscribe = (listener: () => void) => {
  const query = wish();
  query.addEventListener('change', listener);
  return () => query.removeEventListener('change', listener);
};

/** Whether the user has asked the system for less movement. */
export const useStillness = () => useSyncExternalStore(subscribe, () => wish().matches);
