/**
 * What is in use in any open tab of the client. Browsers tell it only on secure addresses, and not to whoever forbids
 * them to keep anything; then a tab knows of no other one.
 */
const getLocks = (): LockManager | undefined => globalThis.navigator?.locks;

/**
 * Marks something as in use, which other tabs can do as well, and waits for one that works on it alone. The result ends
 * that.
 */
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
            // Only now can somebody else have it alone.
            await held;
          }),
        ),
    );
    held.catch(holdNothing);
  });

/** Does the work alone, or not at all while the thing is in use. */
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

/** Whether any tab uses something whose name ends so, or waits for it. */
export const isInUse = async (ending: string) => {
  const { held = [], pending = [] } = (await getLocks()?.query()) ?? {};
  return [...held, ...pending].some(({ name }) => name?.endsWith(ending));
};
