import { useEffect, useEffectEvent, useState } from 'react';
import { createLoad, type LoadState } from '../store/createLoad';
import { useObservable } from '../store/useObservable';

export interface Load<T> extends LoadState<T> {
  readonly reload: () => void;
}

/**
 * Requests a value when the component opens, whenever `filter` changes, and on `reload`. The last value stays during the
 * request. After a failure it stays too, unless it belongs to another filter.
 */
export const useLoad = <T>(ask: () => Promise<T>, filter?: unknown): Load<T> => {
  const [load] = useState(() => createLoad<T>());
  const present = JSON.stringify(filter);
  const start = useEffectEvent((next: string) => void load.run(ask, next));
  useEffect(() => start(present), [present]);
  return { ...useObservable(load.state), reload: () => void load.run(ask, present) };
};
