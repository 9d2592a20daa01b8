import { createObservable } from './observable';

export interface LoadState<T> {
  /** The last answer. It stays during the next request. */
  readonly value?: T;
  /** The reason why the last request failed. */
  readonly error?: unknown;
  /** Whether a request is pending. Also true before the first one. */
  readonly isLoading: boolean;
}

/** How a request ended. `dropped` means that its answer is no longer wanted and no other request replaces it. */
export type LoadOutcome<T> =
  | { readonly status: 'loaded'; readonly value: T }
  | { readonly status: 'failed'; readonly error: unknown }
  | { readonly status: 'dropped' };

const nothingYet = { isLoading: true };

/** The state of a request that can be repeated at any time. Only the answer to the latest request counts. */
export const createLoad = <T>(takeOver?: (value: T) => void) => {
  const state = createObservable<LoadState<T>>(nothingYet);
  let latest = 0;
  let filterOfValue: string | undefined;
  let waiting: readonly ((outcome: LoadOutcome<T>) => void)[] = [];

  /** Runs before the state changes, because a listener to the state may send the next request. */
  const finish = (outcome: LoadOutcome<T>) => {
    const callers = waiting;
    waiting = [];
    for (const resolve of callers) resolve(outcome);
  };

  /** Takes a value from elsewhere, such as a push. It replaces the answer to a pending request. */
  const set = (value: T) => {
    latest += 1;
    finish({ status: 'loaded', value });
    state.set({ value, isLoading: false });
    takeOver?.(value);
  };

  const request = async (ask: () => Promise<T>, filter: string | undefined) => {
    latest += 1;
    const own = latest;
    const { error: _, ...last } = state.get();
    state.set({ ...last, isLoading: true });
    let value: T;
    try {
      value = await ask();
    } catch (error) {
      if (own !== latest) return;
      finish({ status: 'failed', error });
      state.set({ ...(filter === filterOfValue && last), error, isLoading: false });
      return;
    }
    if (own !== latest) return;
    filterOfValue = filter;
    // Outside of `try`, so that errors of `takeOver` reach the console.
    set(value);
  };

  return {
    state,
    set,

    /**
     * Sends a request and never rejects. A superseded request ends with the outcome of the latest one. After a failure
     * the last value stays, unless it belongs to another filter.
     */
    run: (ask: () => Promise<T>, filter?: string) =>
      new Promise<LoadOutcome<T>>((resolve) => {
        waiting = [...waiting, resolve];
        request(ask, filter);
      }),

    /** Returns to the initial state and drops the answer to a pending request. */
    forget() {
      latest += 1;
      finish({ status: 'dropped' });
      state.set(nothingYet);
    },
  };
};
