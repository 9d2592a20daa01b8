/*
 * Connects an observable to React, which calls `subscribe` and `get` without their object.
 */
import { useSyncExternalStore } from 'react';
import type { Observable } from './observable';

export const useObservable = <T>({ subscribe, get }: Observable<T>): T =>
  useSyncExternalStore(subscribe, get);
