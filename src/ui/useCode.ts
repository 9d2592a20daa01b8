import { useState } from 'react';
import { type Load, useLoad } from './useLoad';

const fetched = new WeakMap<() => Promise<unknown>, unknown>();

/** Code that is fetched by whoever first needs it, and is there at once from then on. `fetch` is the same each time. */
export const useCode = <T>(fetch: () => Promise<T>): Load<T> => {
  const [present] = useState(() => fetched.get(fetch) as T | undefined);
  const load = useLoad(async () => {
    const code = await fetch();
    fetched.set(fetch, code);
    return code;
  });
  return present === undefined ? load : { ...load, value: present };
};
