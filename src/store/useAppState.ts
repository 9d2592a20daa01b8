import { useSelector } from 'react-redux';
import type { AppState } from './AppState';

/** Follows a part of the state; take the least that the component draws. */
export const useAppState = <T>(
  select: (state: AppState) => T,
  isSame?: (present: T, next: T) => boolean,
): T => useSelector(select, isSame);
