/**
 * Locks that all open tabs share. Browsers support them only over https and with storage enabled. Without them, tabs
 * don't know of each other.
 */
const getLocks = (): LockManager | undefined => globalThis.navigator?.locks;

/** Takes a lock that tabs share, after any exclusive holder. Returns its release. */
export const shareLock = (name: string): Promise<() => Promise<void>> =>
  new Promise((resolve) => {
    const locks = getLocks();
    const holdNothing = () => resolve(async () => {});
    if (!locks) return holdNothing();
    const held = locks.request(
      name,
      { mode: 'shared' },
      () =>
        new Promise<void>((release) =>
          resolve(async () => {
            release();
            // Resolves when another tab can take the lock exclusively.
            await held;
          }),
        ),
    );
    held.catch(holdNothing);
  });

/** Takes the lock exclusively and runs `work`, or does nothing if any tab holds the lock. */
export const runUnlessShared = async (name: string, work: () => Promise<void>) => {
  const locks = getLocks();
  if (!locks) return work();
  let isAllowed = false;
  const run = (lock: Lock | null) => {
    isAllowed = true;
    return lock ? work() : undefined;
  };
  await locks.request(name, { ifAvailable: true }, run).catch((error) => {
    if (isAllowed) throw error;
    return work();
  });
};

/** Whether any tab holds or awaits a lock whose name ends like this. */
export const isInUse = async (ending: string) => {
  try {
    const { held = [], pending = [] } = (await getLocks()?.query()) ?? {};
    return [...held, ...pending].some(({ name }) => name?.endsWith(ending));
  } catch {
    return false;
  }
};
