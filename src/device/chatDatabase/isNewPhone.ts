/**
 * Reports whether there is no history yet: the browser's private files, which nothing else uses, are empty, and no other tab
 * owns a database in memory.
 */
export const isNewPhone = async (lockName: string) => {
  try {
    const { held = [] } = await navigator.locks.query();
    if (held.some(({ name }) => name === lockName)) return false;
    const files = await navigator.storage.getDirectory();
    return (await files.keys().next()).done === true;
  } catch {
    return false;
  }
};
