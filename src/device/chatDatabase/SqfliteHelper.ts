import { eventBus } from '../../store/eventBus';
import { ChatNoteEvent } from '../../store/events/ChatEvents';
import type { ChatQueries } from './chatQueries';
import type { ChannelMessage, Loss, Question } from './messages';

interface Asked {
  readonly question: Question;
  readonly resolve: (value: never) => void;
  readonly reject: (error: Error) => void;
}

const RETRY_MS = 3000;

const lossTexts: Readonly<Record<Loss, string>> = {
  isTemporary: '当前环境无法保存聊天记录，关闭后将清空',
  isAnew: '聊天记录文件已损坏，已重新开始保存',
};

/** This tab's worker: it answers everybody while it owns the database, else it waits for its turn. */
const keepWorker = (channelName: string) => {
  let worker: Worker | undefined;

  const end = () => {
    worker?.terminate();
    worker = undefined;
  };

  const start = () => {
    if (worker) return;
    worker = new Worker(new URL('./database.worker.ts', import.meta.url), { type: 'module' });
    worker.postMessage(channelName);
    worker.onerror = () => {
      end();
      setTimeout(start, RETRY_MS);
    };
  };

  /** Out of sight a tab can be stopped without a word, so it makes room for one that waits. */
  const makeRoom = async () => {
    if (document.visibilityState !== 'hidden') return;
    const { pending = [] } = (await navigator.locks?.query()) ?? {};
    if (!pending.some(({ name }) => name === channelName)) return;
    end();
    start();
  };

  start();
  const capture = true;
  addEventListener('visibilitychange', makeRoom, { capture });
  for (const event of ['freeze', 'pagehide']) addEventListener(event, end, { capture });
  for (const event of ['resume', 'pageshow']) addEventListener(event, start, { capture });
};

const connect = () => {
  // Without a secured address there are no locks; each tab then keeps a history of its own.
  const name = navigator.locks ? 'chatDatabase' : `chatDatabase${Math.random()}`;
  const channel = new BroadcastChannel(name);
  const tell = (message: ChannelMessage) => channel.postMessage(message);
  const unanswered = new Map<string, Asked>();
  const toldLosses = new Set<Loss>();
  const tab = Math.random();
  let count = 0;

  const settle = (id: string, value: unknown, error: string | undefined) => {
    const asked = unanswered.get(id);
    unanswered.delete(id);
    if (error === undefined) asked?.resolve(value as never);
    else asked?.reject(new Error(error));
  };

  const tellLoss = (loss: Loss) => {
    if (!toldLosses.has(loss)) eventBus.post(new ChatNoteEvent(lossTexts[loss]));
    toldLosses.add(loss);
  };

  channel.onmessage = ({ data }: MessageEvent<ChannelMessage>) => {
    if ('answerTo' in data) settle(data.answerTo, data.value, data.error);
    else if ('loss' in data) tellLoss(data.loss);
    else if ('isReady' in data) for (const { question } of unanswered.values()) tell({ question });
  };
  keepWorker(name);

  return {
    /**
     * Questions are answered in their order. One that an owner leaves unanswered goes to the next, so it waits rather
     * than fails.
     */
    ask: <Name extends keyof ChatQueries>(
      name: Name,
      args: Parameters<ChatQueries[Name]>[1],
    ): Promise<ReturnType<ChatQueries[Name]>> =>
      new Promise((resolve, reject) => {
        count += 1;
        const question = { id: `${tab} ${count}`, name, args };
        unanswered.set(question.id, { question, resolve, reject });
        tell({ question });
      }),
  };
};

let database: ReturnType<typeof connect> | undefined;

export const SqfliteHelper = {
  /** The chat's database, which all tabs share. It opens with the first call. */
  getDatabase() {
    database ??= connect();
    return database;
  },
};
