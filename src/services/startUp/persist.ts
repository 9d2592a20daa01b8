import { wait } from './timeLimit';

/** Repeats an action until it succeeds, for example to load code that the client can't do without. */
export const persist = async <T>(act: () => Promise<T>, pause: number): Promise<T> => {
  try {
    return await act();
  } catch {
    await wait(pause);
    return persist(act, pause);
  }
};
