import { useLayoutEffect, useRef } from 'react';

/** Returns a function that never changes but calls the latest handler. Memoized components can use it as a prop. */
export const useSteadyHandler = <Args extends readonly unknown[]>(
  handle: (...args: Args) => void,
): ((...args: Args) => void) => {
  const latest = useRef(handle);
  useLayoutEffect(() => {
    latest.current = handle;
  });
  return (...args) => latest.current(...args);
};
