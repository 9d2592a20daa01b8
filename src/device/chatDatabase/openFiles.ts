import openSqlite, { type Sqlite3Static } from '@sqlite.org/sqlite-wasm';

export type Pool = Awaited<ReturnType<Sqlite3Static['installOpfsSAHPoolVfs']>>;

const wait = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

const poolOptions = {
  name: 'chat',
  // Otherwise files that can't be opened would be deleted.
  preserveOnInitFailure: true,
  forceReinitIfPreviouslyFailed: true,
};

const isHeld = (error: unknown) =>
  error instanceof DOMException &&
  ['NoModificationAllowedError', 'InvalidStateError'].includes(error.name);

/** A tab that has just closed holds the files for another moment. */
const openPool = async (sqlite: Sqlite3Static, triesLeft = 100): Promise<Pool> => {
  try {
    return await sqlite.installOpfsSAHPoolVfs(poolOptions);
  } catch (error) {
    if (!isHeld(error) || triesLeft === 0) throw error;
    await wait(50);
    return openPool(sqlite, triesLeft - 1);
  }
};

export const loadSqlite = () => {
  // By itself it would look for files that need special headers from the server.
  const vfs = { opfs: true, 'opfs-vfs': true, 'opfs-wl': true, kvvfs: true };
  Object.assign(globalThis, { sqlite3ApiConfig: { disable: { vfs }, warn() {}, error() {} } });
  return openSqlite();
};

/** The browser's private files; private windows, old browsers and open addresses have none. */
export const openFiles = (sqlite: Sqlite3Static): Promise<Pool | undefined> =>
  openPool(sqlite).catch(() => undefined);
