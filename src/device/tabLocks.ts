/**
 * What is in use in any open tab of the client. Browsers tell it only on secure addresses; elsewhere a tab knows of no
 * other one.
 */
const getLocks = (): LockManager | undefined => globalThis.navigator?.locks;

/**
 * Marks something as in use, which other tabs can do as well, and waits for one that works on it alone. The result ends
 * that.
 */
export const shareLock = (name: string): Promise<() => Promise<void>> =>
  new Promise((resolve, reject) => {
    const locks = getLocks();
    if (!locks) return resolve(async () => {});
    const held = locks.request(
      name,
      { mode: 'shared' },
      () =>
        new Promise<void>((release) =>
          resolve(async () => {
            release();
            // Only now can somebody else have it alone.
            await held;
          }),
        ),
    );
    held.catch(reject);
  });

/** Does the work alone, or not at all while the thing is in use. */
export const runUnlessShared = async (name: string, work: () => Promise<void>) => {
  const locks = getLocks();
  if (!locks) return work();
  await locks.request(name, { ifAvailable: true }, (lock) => (lock ? work() : undefined));
};
