import { useLayoutEffect, useRef } from 'react';

/** Stays the same function while what it calls changes, so that components that are given it needn't be drawn anew. */
export const useSteadyHandler = <Args extends readonly unknown[]>(
  handle: (...args: Args) => void,
): ((...args: Args) => void) => {
  const latest = useRef(handle);
  useLayoutEffect(() => {
    latest.current = handle;
  });
  return (...args) => latest.current(...args);
};
