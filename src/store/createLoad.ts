import { createObservable } from './observable';

export interface LoadState<T> {
  /** The last answer; it stays while another one is on its way. */
  readonly value?: T;
  /** Why the last question failed. */
  readonly error?: unknown;
  /** An answer is still to come, be it the first or a newer one. */
  readonly isLoading: boolean;
}

const nothingYet = { isLoading: true };

/**
 * What has become of a question to the server. It may be asked again while an answer is on its way: only the answer to
 * the latest question counts, in whatever order they come.
 */
export const createLoad = <T>(takeOver?: (value: T) => void) => {
  const state = createObservable<LoadState<T>>(nothingYet);
  let latest = 0;
  let filterOfValue: string | undefined;

  /** Puts a value in place that came by another way, such as a push. Answers under way are out of date. */
  const set = (value: T) => {
    latest += 1;
    state.set({ value, isLoading: false });
    takeOver?.(value);
  };

  return {
    state,
    set,

    /**
     * Never fails: the state that it gives tells of an error. The last value outlives a failure, unless it answers
     * another filter than the one that was asked for.
     */
    async run(ask: () => Promise<T>, filter?: string): Promise<LoadState<T>> {
      latest += 1;
      const question = latest;
      const { error: _, ...last } = state.get();
      state.set({ ...last, isLoading: true });
      try {
        const value = await ask();
        if (question === latest) {
          filterOfValue = filter;
          set(value);
        }
      } catch (error) {
        const kept = filter === filterOfValue ? last : {};
        if (question === latest) state.set({ ...kept, error, isLoading: false });
      }
      return state.get();
    },

    /** Back to the beginning; answers under way are dropped. */
    forget() {
      latest += 1;
      state.set(nothingYet);
    },
  };
};
