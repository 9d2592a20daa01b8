import { useEffect } from 'react';
import type { SharedLoad } from '../store/shareLoad';
import { useObservable } from '../store/useObservable';
import type { Load } from './useLoad';

/** Follows a shared fact, and requests it when the component opens. */
export const useShared = <T>({ state, load, reload }: SharedLoad<T>): Load<T> => {
  useEffect(() => void load(), [load]);
  return { ...useObservable(state), reload };
};
