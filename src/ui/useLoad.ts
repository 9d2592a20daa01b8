import { useEffect, useEffectEvent, useRef, useState } from 'react';

export interface Load<T> {
  /** The last answer to arrive; it stays while another one is on its way. */
  readonly value?: T;
  /** Why the last question failed. */
  readonly error?: unknown;
  readonly isLoading: boolean;
  readonly reload: () => void;
}

type State<T> = Omit<Load<T>, 'reload'>;

/** Asks once when the page opens, and again whenever it is told to; only the answer to the latest question counts. */
export const useLoad = <T>(ask: () => Promise<T>): Load<T> => {
  const [state, setState] = useState<State<T>>({ isLoading: true });
  const questions = useRef(0);

  const reload = () => {
    questions.current += 1;
    const question = questions.current;
    const settle = (change: (last: State<T>) => State<T>) => {
      if (question === questions.current) setState(change);
    };
    setState(({ error: _, ...last }) => ({ ...last, isLoading: true }));
    ask().then(
      (value) => settle(() => ({ value, isLoading: false })),
      (error: unknown) => settle((last) => ({ ...last, error, isLoading: false })),
    );
  };

  // A page that comes back on screen runs its effects again.
  const start = useEffectEvent(() => {
    if (questions.current === 0) reload();
  });
  useEffect(() => start(), []);

  return { ...state, reload };
};
