import { useSyncExternalStore } from 'react';
import type { AppState } from './AppState';
import { store } from './store';

const isSame = (one: unknown, other: unknown) =>
  Object.is(one, other) ||
  (Array.isArray(one) &&
    Array.isArray(other) &&
    one.length === other.length &&
    one.every((part, index) => Object.is(part, other[index])));

/** Selects once per state, and returns the previous list if its elements are the same. */
const followSelection = <T>(select: (state: AppState) => T) => {
  let last: { readonly state: AppState; readonly selection: T } | undefined;
  return () => {
    const state = store.getState();
    if (last?.state === state) return last.selection;
    const selection = select(state);
    last = {
      state,
      selection: last && isSame(last.selection, selection) ? last.selection : selection,
    };
    return last.selection;
  };
};

/** Follows a part of the state. Select only what the component renders. */
export const useAppState = <T>(select: (state: AppState) => T): T =>
  useSyncExternalStore(store.subscribe, followSelection(select));
