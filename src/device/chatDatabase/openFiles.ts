import openSqlite, { type Sqlite3Static } from '@sqlite.org/sqlite-wasm';

export type Pool = Awaited<ReturnType<Sqlite3Static['installOpfsSAHPoolVfs']>>;

const wait = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

const poolOptions = {
  name: 'chat',
  // By default, files that can't be opened are deleted.
  preserveOnInitFailure: true,
  forceReinitIfPreviouslyFailed: true,
};

const isHeld = (error: unknown) =>
  error instanceof DOMException &&
  ['NoModificationAllowedError', 'InvalidStateError'].includes(error.name);

/** A tab that has just closed still holds the files for a moment. Other failures get one more try. */
const openPool = async (sqlite: Sqlite3Static, triesLeft = 100): Promise<Pool> => {
  try {
    return await sqlite.installOpfsSAHPoolVfs(poolOptions);
  } catch (error) {
    const left = Math.min(triesLeft, isHeld(error) ? triesLeft : 1) - 1;
    if (left < 0) throw error;
    await wait(50);
    return openPool(sqlite, left);
  }
};

export const loadSqlite = () => {
  // These need special headers from the server.
  const vfs = { opfs: true, 'opfs-vfs': true, 'opfs-wl': true, kvvfs: true };
  Object.assign(globalThis, { sqlite3ApiConfig: { disable: { vfs }, warn() {}, error() {} } });
  return openSqlite();
};

/** Opens the browser's private files. Private windows, old browsers and plain http have none. */
export const openFiles = (sqlite: Sqlite3Static): Promise<Pool | undefined> =>
  openPool(sqlite).catch(() => undefined);
