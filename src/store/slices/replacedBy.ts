import type { Reducer, UnknownAction } from '@reduxjs/toolkit';

interface Action<T> {
  match(action: UnknownAction): action is { type: string; payload: T };
}

/** Creates the reducer of a slice with one action that carries its new value. */
export const replacedBy =
  <T>(action: Action<T>, initial: T): Reducer<T> =>
  (slice = initial, dispatched) =>
    action.match(dispatched) ? dispatched.payload : slice;
