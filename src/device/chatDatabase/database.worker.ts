import type { Sqlite3Static } from '@sqlite.org/sqlite-wasm';
import type { ChannelMessage, Question } from './messages';

const RETRY_MS = 3000;

const answer = (run: (question: Question) => unknown, question: Question): ChannelMessage => {
  try {
    return { answerTo: question.id, value: run(question) };
  } catch (error) {
    return { answerTo: question.id, error: error instanceof Error ? error.message : 'failed' };
  }
};

/** Opens the database and answers every tab. It lasts as long as the worker, which the lock follows. */
const own = async (name: string, sqlite: Sqlite3Static): Promise<never> => {
  const { OwnedDatabase } = await import('./OwnedDatabase');
  const channel = new BroadcastChannel(name);
  const tell = (message: ChannelMessage) => channel.postMessage(message);
  const database = await OwnedDatabase.open(sqlite, (loss) => tell({ loss }));
  channel.onmessage = ({ data }: MessageEvent<ChannelMessage>) => {
    if ('question' in data) tell(answer((question) => database.run(question), data.question));
  };
  tell({ isReady: true });
  return new Promise(() => {});
};

/** Every tab has such a worker; the one that gets the lock owns the database until its tab closes. */
const waitForTurn = async (name: string): Promise<void> => {
  try {
    // Ready before its turn comes, so that nobody waits long for the next owner.
    const { loadSqlite } = await import('./openFiles');
    const sqlite = await loadSqlite();
    await (navigator.locks
      ? navigator.locks.request(name, () => own(name, sqlite))
      : own(name, sqlite));
  } catch {
    // Its code could not be fetched.
    setTimeout(() => waitForTurn(name), RETRY_MS);
  }
};

addEventListener('message', ({ data }: MessageEvent<string>) => waitForTurn(data), { once: true });
