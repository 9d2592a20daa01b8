import { eventBus } from '../../store/eventBus';
import { ChatNoteEvent } from '../../store/events/NoteEvents';
import type { ChatQueries } from './chatQueries';
import { type DatabaseAnswer, DatabaseAnswerEvent } from './DatabaseAnswerEvent';
import { keepWorker } from './keepWorker';
import type { Answer, ChannelMessage, Loss, Question } from './messages';

interface Asked {
  readonly question: Question;
  readonly resolve: (value: never) => void;
  readonly reject: (error: Error) => void;
}

/** The chat works without a history after so many failures in a row. */
const MOST_FAILURES = 3;
/** How long the owner of the database may take to reply. Some phones stop hidden tabs without an event. */
const REPLY_MS = 15_000;

const lossTexts: Readonly<Record<Loss, string>> = {
  isTemporary: '当前环境无法保存聊天记录，关闭后将清空',
  isAnew: '聊天记录文件已损坏，已重新开始保存',
  isMissing: '当前环境不支持聊天记录，仅显示新消息',
};

const connect = () => {
  // Plain http has no locks. Each tab then keeps a history of its own.
  const name = navigator.locks ? 'chatDatabase' : `chatDatabase${Math.random()}`;
  const channel = new BroadcastChannel(name);
  const tell = (message: ChannelMessage) => channel.postMessage(message);
  const unanswered = new Map<string, Asked>();
  const toldLosses = new Set<Loss>();
  const tab = Math.random();
  let owner: string | undefined;
  let replyTimer: ReturnType<typeof setTimeout> | undefined;
  let failures = 0;
  let count = 0;

  const take = ({ question, value, error }: Answer) => {
    const asked = unanswered.get(question.id);
    unanswered.delete(question.id);
    if (error !== undefined) {
      asked?.reject(new Error(error));
      return;
    }
    const { name, args } = question;
    eventBus.post(new DatabaseAnswerEvent({ name, args, value } as DatabaseAnswer));
    asked?.resolve(value as never);
  };

  const askNewOwner = (newOwner: string) => {
    if (newOwner === owner) return;
    owner = newOwner;
    failures = 0;
    for (const { question } of unanswered.values()) tell({ question, owner });
  };

  const tellLoss = (loss: Loss) => {
    if (!toldLosses.has(loss)) eventBus.post(new ChatNoteEvent(lossTexts[loss]));
    toldLosses.add(loss);
  };

  /** Without a history, open conversations still follow revocations and deletions. */
  const refuse = ({ question: { name, args }, reject }: Asked) => {
    eventBus.post(new DatabaseAnswerEvent({ name, args } as DatabaseAnswer));
    reject(new Error('no history'));
  };

  const isMissing = () => !owner && (failures >= MOST_FAILURES || !('WebAssembly' in globalThis));
  const countFailures = (more: number) => {
    failures += more;
    if (!isMissing()) return;
    tellLoss('isMissing');
    for (const asked of unanswered.values()) refuse(asked);
    unanswered.clear();
  };

  /**
   * If the owner stays silent, asks who owns the database. After a second silence, gives the owner up. The first one can mean
   * that the phone has stopped this tab.
   */
  const awaitReply = (hasLooked = false) => {
    clearTimeout(replyTimer);
    replyTimer = undefined;
    if (unanswered.size === 0) return;
    replyTimer = setTimeout(() => {
      // A stopped owner replies to this when it continues.
      tell({ isLooking: true });
      if (hasLooked) {
        owner = undefined;
        countFailures(MOST_FAILURES);
      }
      awaitReply(true);
    }, REPLY_MS);
  };

  channel.onmessage = ({ data }: MessageEvent<ChannelMessage>) => {
    if ('loss' in data) tellLoss(data.loss);
    else if ('isWaiting' in data) handOver();
    else if ('answers' in data) {
      data.answers.forEach(take);
      awaitReply();
    } else if ('owner' in data && !('question' in data)) {
      askNewOwner(data.owner);
      awaitReply();
    }
  };
  const handOver = keepWorker({
    name,
    onWaiting() {
      tell({ isWaiting: true });
      setTimeout(() => countFailures(MOST_FAILURES), REPLY_MS);
    },
    onFailure: () => countFailures(1),
  });
  tell({ isLooking: true });

  return {
    /** Questions are answered in their order. They wait while there is no owner, and fail if there can't be one. */
    ask: <Name extends keyof ChatQueries>(
      name: Name,
      args: Parameters<ChatQueries[Name]>[1],
    ): Promise<ReturnType<ChatQueries[Name]>> =>
      new Promise((resolve, reject) => {
        count += 1;
        const question = { id: `${tab} ${count}`, name, args };
        const asked = { question, resolve, reject };
        if (isMissing()) {
          refuse(asked);
          return;
        }
        unanswered.set(question.id, asked);
        if (!owner) return;
        tell({ question, owner });
        if (!replyTimer) awaitReply();
      }),

    /** Whether the database's code is still loading. Changes wait until then. */
    isOpening: () => !owner && !isMissing(),
  };
};

let database: ReturnType<typeof connect> | undefined;

export const SqfliteHelper = {
  /** The chat's database, which all tabs share. The first call opens it. */
  getDatabase() {
    database ??= connect();
    return database;
  },
};
