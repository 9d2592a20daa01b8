import { useEffect, useState } from 'react';

/** As long as friends and groups may take to come anew after a lost connection, in milliseconds. */
const PATIENCE = 5000;

/**
 * Something that depends on a friend or a group. While that one is gone for a moment it stays as it was, so that nobody
 * loses the keyboard, or reads of having been removed.
 */
export const useSteady = <T>(value: T, isKnown: boolean): T => {
  const [steady, setSteady] = useState(value);
  if (isKnown && steady !== value) setSteady(value);
  useEffect(() => {
    if (isKnown) return;
    const timer = setTimeout(() => setSteady(value), PATIENCE);
    return () => clearTimeout(timer);
  }, [isKnown, value]);
  return steady;
};
