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
const openPool = async (open: () => Promise<Pool>, triesLeft = 100): Promise<Pool | undefined> => {
  try {
    return await open();
  } catch (error) {
    const left = Math.min(triesLeft, isHeld(error) ? triesLeft : 1) - 1;
    if (left < 0) return undefined;
    await wait(50);
    return openPool(open, left);
  }
};

export const loadSqlite = () => {
  // Disables kinds of storage that the client doesn't use. Some need special headers from the server.
  const vfs = { opfs: true, 'opfs-vfs': true, 'opfs-wl': true, kvvfs: true };
  Object.assign(globalThis, { sqlite3ApiConfig: { disable: { vfs }, warn() {}, error() {} } });
  return openSqlite();
};

/** Opens the browser's private files. Private windows, old browsers and plain http have none. */
export const openFiles = (sqlite: Sqlite3Static) =>
  openPool(() => sqlite.installOpfsSAHPoolVfs(poolOptions));

/** Opens the files again. Browsers can close them while they suspend the page. */
export const reopenFiles = (pool: Pool) =>
  openPool(async () => {
    if (!pool.isPaused()) pool.pauseVfs();
    return pool.unpauseVfs();
  });
