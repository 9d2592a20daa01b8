import { createLoad, type LoadState } from './createLoad';
import { listenToState } from './store';

interface Options<T> {
  /** Hands each new value on, as to the slice of the store in which selectors find it. */
  readonly takeOver?: (value: T) => void;
  /** It is the same for everybody and outlives a login. Anything else is forgotten with the login it was asked under. */
  readonly isPublic?: boolean;
}

/**
 * A fact that the server knows and several parts of the client need. This is its one owner: who shows the fact follows
 * it with `useShared`, who has changed it on the server calls `reload`.
 */
export const shareLoad = <T>(
  ask: () => Promise<T>,
  { takeOver, isPublic = false }: Options<T> = {},
) => {
  const { state, run, set, forget: begin } = createLoad(takeOver);
  let latest: Promise<LoadState<T>> | undefined;

  const forget = () => {
    latest = undefined;
    begin();
  };

  /** Asks anew, also while an answer is on its way: that one would be out of date. */
  const reload = () => {
    latest = run(ask);
    return latest;
  };

  if (!isPublic) listenToState(({ authInfo }) => authInfo?.sid, forget);

  return {
    state,
    set,
    forget,
    reload,
    /** Joins the question under way, or asks. */
    load: () => (latest && state.get().isLoading ? latest : reload()),
  };
};

export type SharedLoad<T> = ReturnType<typeof shareLoad<T>>;
