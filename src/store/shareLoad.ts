import { createLoad, type LoadOutcome } from './createLoad';
import { listenToState } from './store';

interface Options<T> {
  /** Receives each new value, for example to put it into a slice of the store. */
  readonly takeOver?: (value: T) => void;
  /** The fact doesn't depend on the login. All others are forgotten when the login changes. */
  readonly isPublic?: boolean;
}

/**
 * The one owner of a fact that the server knows and several parts of the client need. Components follow it with
 * `useShared`; code that changes the fact on the server calls `reload`.
 */
export const shareLoad = <T>(
  ask: () => Promise<T>,
  { takeOver, isPublic = false }: Options<T> = {},
) => {
  const { state, run, set, forget: reset } = createLoad(takeOver);
  let latest: Promise<LoadOutcome<T>> | undefined;

  const forget = () => {
    latest = undefined;
    reset();
  };

  /** Sends a new request. It replaces a pending one, whose answer would be out of date. */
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
    /** Joins the pending request, or sends one. */
    load: () => (latest && state.get().isLoading ? latest : reload()),
  };
};

export type SharedLoad<T> = ReturnType<typeof shareLoad<T>>;
