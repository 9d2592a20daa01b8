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
const own = async (name: string): Promise<never> => {
  const { OwnedDatabase } = await import('./OwnedDatabase');
  const channel = new BroadcastChannel(name);
  const tell = (message: ChannelMessage) => channel.postMessage(message);
  const database = await OwnedDatabase.open((loss) => tell({ loss }));
  channel.onmessage = ({ data }: MessageEvent<ChannelMessage>) => {
    if ('question' in data) tell(answer((question) => database.run(question), data.question));
  };
  tell({ isReady: true });
  return new Promise(() => {});
};

/** Every tab has such a worker; the one that gets the lock owns the database until its tab closes. */
const waitForTurn = async (name: string): Promise<void> => {
  try {
    await (navigator.locks ? navigator.locks.request(name, () => own(name)) : own(name));
  } catch {
    // Its code could not be fetched.
    setTimeout(() => waitForTurn(name), RETRY_MS);
  }
};

addEventListener('message', ({ data }: MessageEvent<string>) => waitForTurn(data), { once: true });
