import { legacy_createStore } from '@reduxjs/toolkit';
import { type AppState, appReducer } from './AppState';

/** The one store of the process. The plain form is enough here and spares a phone the rest of the toolkit. */
export const store = legacy_createStore(appReducer);

/** Runs right after every dispatch that changed what `select` gives; for effects that outlive pages. */
export const listenToState = <T>(
  select: (state: AppState) => T,
  handle: (value: T, previous: T) => void,
) => {
  let present = select(store.getState());
  return store.subscribe(() => {
    const previous = present;
    present = select(store.getState());
    if (present !== previous) handle(present, previous);
  });
};
