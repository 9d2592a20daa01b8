import type { Database, Sqlite3Static } from '@sqlite.org/sqlite-wasm';
import { chatQueries, type MessageRow } from './chatQueries';
import type { Answer, Loss, Question } from './messages';
import { openFiles, type Pool, reopenFiles } from './openFiles';
import { upgradeSchema } from './upgradeSchema';

/* SQLite's result codes for a damaged file, and for one that it can't read or write. */
const damages = [11, 26];
const refusals = [10, 13, 14];

const readCode = (error: unknown) =>
  error instanceof Error && 'resultCode' in error ? Number(error.resultCode) & 0xff : 0;
const isFileFault = (error: unknown) => [...damages, ...refusals].includes(readCode(error));

const readNumber = (file: string) => Number(/^\/chat-(\d+)$/.exec(file)?.[1] ?? 0);

/**
 * The chat's database in the worker that owns it. A damaged file is replaced by a new one. If a file can't be
 * written, the history continues in memory.
 */
export class OwnedDatabase {
  /** Whether a file holds the messages. Otherwise they end with the visit. */
  isFile = false;
  /** The file with the highest number is in use. The one before it was damaged. */
  private number: number;
  private database: Database;
  /** Ids of questions that were carried out, but not answered if the owner was stopped or the file failed. */
  private carriedOut: ReadonlySet<unknown>;

  static async open(sqlite: Sqlite3Static, onLoss: (loss: Loss) => void) {
    return new OwnedDatabase(sqlite, await openFiles(sqlite), onLoss);
  }

  private constructor(
    private readonly sqlite: Sqlite3Static,
    private pool: Pool | undefined,
    private readonly onLoss: (loss: Loss) => void,
  ) {
    this.number = Math.max(1, ...(pool?.getFileNames().map(readNumber) ?? []));
    this.database = this.openFile();
    this.carriedOut = this.findCarriedOut();
  }

  private findCarriedOut() {
    return new Set(this.database.selectValues('SELECT id FROM chat_last_question'));
  }

  /** Answers questions in their order and in one transaction, since each transaction waits for the disk. */
  async run(questions: readonly Question[]): Promise<readonly Answer[]> {
    try {
      return this.answer(questions, questions);
    } catch {
      // One of them failed and has undone the others.
      const answers: Answer[] = [];
      for (const question of questions) answers.push(await this.answerAlone(question, questions));
      return answers;
    }
  }

  private answer(questions: readonly Question[], batch: readonly Question[]): readonly Answer[] {
    return this.database.transaction(() => {
      const answers = questions.map((question) => ({ question, value: this.ask(question) }));
      const changes = questions.filter(({ name }) => !name.startsWith('find'));
      if (changes.length > 0) this.remember(changes, batch);
      return answers;
    });
  }

  /** Carries out each question once. A repeated deletion would also delete messages that have arrived since. */
  private ask({ id, name, args }: Question) {
    const query = chatQueries[name] as (database: Database, args: unknown) => unknown;
    if (!this.carriedOut.has(id)) return query(this.database, args);
    const returnsMessage = name === 'saveMessage' || name === 'changeContent';
    return returnsMessage ? chatQueries.findMessage(this.database, args as MessageRow) : 1;
  }

  /** Stores which questions of a batch were carried out. The answers of earlier batches have been sent. */
  private remember(questions: readonly Question[], batch: readonly Question[]) {
    const write = (sql: string, listed: readonly Question[]) =>
      this.database.exec({ sql, bind: [JSON.stringify(listed.map(({ id }) => id))] });
    write('DELETE FROM chat_last_question WHERE id NOT IN (SELECT value FROM json_each(?))', batch);
    write('REPLACE INTO chat_last_question SELECT value FROM json_each(?)', questions);
  }

  /** A fault can be a passing one, so the file is opened again before it is given up. */
  private async answerAlone(question: Question, batch: readonly Question[]): Promise<Answer> {
    let reason: unknown;
    const repairs = [() => this.reopenFile(), () => this.replaceFile(reason), undefined];
    for (const repair of repairs) {
      try {
        this.carriedOut = this.findCarriedOut();
        const [answer] = this.answer([question], batch);
        if (answer) return answer;
      } catch (error) {
        reason = error;
      }
      if (!repair || !isFileFault(reason) || !this.isFile) break;
      this.database.close();
      this.database = await repair();
    }
    return { question, error: reason instanceof Error ? reason.message : 'failed' };
  }

  private async reopenFile() {
    this.pool &&= await reopenFiles(this.pool);
    return this.openFile();
  }

  private openFile(triesLeft = 1): Database {
    if (!this.pool) return this.openInMemory();
    let database: Database | undefined;
    try {
      database = new this.pool.OpfsSAHPoolDb(`/chat-${this.number}`);
      // With these, a change takes one write to the disk instead of six.
      database.exec('PRAGMA locking_mode = exclusive; PRAGMA journal_mode = wal');
      upgradeSchema(database);
      this.isFile = true;
      return database;
    } catch (error) {
      database?.close();
      return triesLeft > 0 ? this.openFile(triesLeft - 1) : this.replaceFile(error);
    }
  }

  private replaceFile(error: unknown): Database {
    if (!this.pool || !damages.includes(readCode(error))) return this.openInMemory();
    for (const end of ['', '-wal']) this.pool.unlink(`/chat-${this.number - 1}${end}`);
    this.number += 1;
    this.onLoss('isAnew');
    return this.openFile();
  }

  private openInMemory(): Database {
    this.isFile = false;
    this.onLoss('isTemporary');
    const database = new this.sqlite.oo1.DB(':memory:');
    upgradeSchema(database);
    return database;
  }
}
