import { wait } from './timeLimit';

/** Retries an action until it succeeds, for example to load code that the client needs. */
export const retryForever = async <T>(act: () => Promise<T>, pause: number): Promise<T> => {
  try {
    return await act();
  } catch {
    await wait(pause);
    return retryForever(act, pause);
  }
};
