import { useEffect, useEffectEvent, useRef, useState } from 'react';

export interface Load<T> {
  /** The last answer to arrive; it stays while another one is on its way. */
  readonly value?: T;
  /** Why the last question failed. */
  readonly error?: unknown;
  readonly isLoading: boolean;
  readonly reload: () => void;
}

/** Asks once when the page opens, and again whenever it is told to. */
export const useLoad = <T>(ask: () => Promise<T>): Load<T> => {
  const [state, setState] = useState<Omit<Load<T>, 'reload'>>({ isLoading: true });
  const hasStarted = useRef(false);

  const reload = () => {
    setState(({ error: _, ...last }) => ({ ...last, isLoading: true }));
    ask().then(
      (value) => setState({ value, isLoading: false }),
      (error: unknown) => setState((last) => ({ ...last, error, isLoading: false })),
    );
  };

  // A page that comes back on screen runs its effects again.
  const start = useEffectEvent(() => {
    if (!hasStarted.current) reload();
    hasStarted.current = true;
  });
  useEffect(() => start(), []);

  return { ...state, reload };
};
