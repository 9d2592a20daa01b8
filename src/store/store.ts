import { legacy_createStore } from '@reduxjs/toolkit';
import { type AppState, appReducer } from './AppState';

/** The store. `legacy_createStore` suffices and keeps the rest of the toolkit out of the bundle. */
export const store = legacy_createStore(appReducer);

/** Runs `handle` after every dispatch that changes the selected value. Returns a function that stops it. */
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
