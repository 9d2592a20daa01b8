import { useState } from 'react';
import { type Load, useLoad } from './useLoad';

const fetched = new WeakMap<() => Promise<unknown>, unknown>();

/** Loads code once, when a component first needs it. Pass the same `fetch` each time. */
export const useCode = <T>(fetch: () => Promise<T>): Load<T> => {
  const [present] = useState(() => fetched.get(fetch) as T | undefined);
  const load = useLoad(async () => {
    const code = await fetch();
    fetched.set(fetch, code);
    return code;
  });
  return present === undefined ? load : { ...load, value: present };
};
