export const wait = (milliseconds: number) =>
  new Promise<void>((resolve) => setTimeout(resolve, milliseconds));

/** Rejects when the promise takes longer. */
export const limitTime = <T>(promise: Promise<T>, milliseconds: number): Promise<T> =>
  new Promise((resolve, reject) => {
    const timer = setTimeout(() => reject(new Error('no answer in time')), milliseconds);
    promise.then(resolve, reject).finally(() => clearTimeout(timer));
  });

/** Retries an action until it succeeds, for example to load code that the client needs. */
export const retryForever = async <T>(act: () => Promise<T>, pause: number): Promise<T> => {
  try {
    return await act();
  } catch {
    await wait(pause);
    return retryForever(act, pause);
  }
};
