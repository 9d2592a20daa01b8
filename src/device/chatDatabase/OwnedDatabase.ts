import type { Database, Sqlite3Static } from '@sqlite.org/sqlite-wasm';
import { chatQueries } from './chatQueries';
import type { Loss, Question } from './messages';
import { openFiles, type Pool } from './openFiles';
import { upgradeSchema } from './upgradeSchema';

/* What SQLite says of a file that is damaged, and of one that it can't write to any more. */
const damages = [11, 26];
const refusals = [10, 13, 14];

const readCode = (error: unknown) =>
  error instanceof Error && 'resultCode' in error ? Number(error.resultCode) & 0xff : 0;

const readNumber = (file: string) => Number(/^\/chat-(\d+)$/.exec(file)?.[1] ?? 0);

/** Messages are kept for a week, whoever's they are. */
const KEPT_MS = 7 * 24 * 60 * 60 * 1000;
const PURGE_DELAY_MS = 5000;
const PURGED_AT_ONCE = 500;

/**
 * The chat's database in the worker that owns it. A damaged file is set aside for a new one; where nothing more can be
 * written, the history goes on in memory.
 */
export class OwnedDatabase {
  /** The file in use has the highest number. The one before it, if there is any, was damaged. */
  private number: number;
  private database: Database;

  static async open(sqlite: Sqlite3Static, tell: (loss: Loss) => void) {
    return new OwnedDatabase(sqlite, await openFiles(sqlite), tell);
  }

  private constructor(
    private readonly sqlite: Sqlite3Static,
    private readonly pool: Pool | undefined,
    private readonly tell: (loss: Loss) => void,
  ) {
    this.number = Math.max(1, ...(pool?.getFileNames().map(readNumber) ?? []));
    this.database = this.openFile();
    this.run({ name: 'purgeUnread', args: { before: Date.now() - KEPT_MS } });
    setTimeout(() => this.purge(), PURGE_DELAY_MS);
  }

  run(question: Pick<Question, 'name' | 'args'>): unknown {
    try {
      return this.ask(question);
    } catch (error) {
      if (![...damages, ...refusals].includes(readCode(error))) throw error;
      this.database.close();
      this.database = this.replaceFile(error);
      return this.ask(question);
    }
  }

  private ask({ name, args }: Pick<Question, 'name' | 'args'>) {
    const query = chatQueries[name] as (database: Database, args: unknown) => unknown;
    return this.database.transaction(() => query(this.database, args));
  }

  private openFile(): Database {
    if (!this.pool) return this.openInMemory();
    let database: Database | undefined;
    try {
      database = new this.pool.OpfsSAHPoolDb(`/chat-${this.number}`);
      // One write to the phone's memory for each change, where other ways need six.
      database.exec('PRAGMA locking_mode = exclusive; PRAGMA journal_mode = wal');
      upgradeSchema(database);
      return database;
    } catch (error) {
      database?.close();
      return this.replaceFile(error);
    }
  }

  private replaceFile(error: unknown): Database {
    if (!this.pool || !damages.includes(readCode(error))) return this.openInMemory();
    for (const end of ['', '-wal']) this.pool.unlink(`/chat-${this.number - 1}${end}`);
    this.number += 1;
    this.tell('isAnew');
    return this.openFile();
  }

  private openInMemory(): Database {
    this.tell('isTemporary');
    const database = new this.sqlite.oo1.DB(':memory:');
    upgradeSchema(database);
    return database;
  }

  /** In small parts, so that nobody waits long for an answer. */
  private purge() {
    const before = Date.now() - KEPT_MS;
    if (this.run({ name: 'purgeRead', args: { before, limit: PURGED_AT_ONCE } }))
      setTimeout(() => this.purge());
  }
}
