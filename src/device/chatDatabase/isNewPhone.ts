/**
 * Reports whether there is no chat history yet. Then the browser's private files, which only the chat uses, are empty. No
 * other tab owns a database in memory either.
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
