import { eventBus } from '../../store/eventBus';
import { ChatNoteEvent } from '../../store/events/NoteEvents';
import type { ChatQueries } from './chatQueries';
import { createInterimHistory } from './createInterimHistory';
import { type DatabaseAnswer, DatabaseAnswerEvent } from './DatabaseAnswerEvent';
import { isNewPhone } from './isNewPhone';
import { keepWorker } from './keepWorker';
import type { Answer, ChannelMessage, Loss, Question } from './messages';

interface Asked {
  question: Question;
  readonly resolve: (value: never) => void;
  readonly reject: (error: Error) => void;
  readonly onFirstAnswer?: ((value: never) => void) | undefined;
  /** The interim history has announced this change. */
  isAnnounced?: boolean;
}

/** The chat works without a history after so many failures in a row. */
const MOST_FAILURES = 3;
/** Their callers needn't wait until the change is stored. The others then acknowledge it to the server. */
const answeredMeanwhile: readonly (keyof ChatQueries)[] = ['changeContent', 'deleteMessages'];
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
  let interim: ReturnType<typeof createInterimHistory> | undefined;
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
    const isRepeated = asked?.isAnnounced;
    eventBus.post(new DatabaseAnswerEvent({ name, args, value } as DatabaseAnswer, isRepeated));
    if (!isRepeated) asked?.onFirstAnswer?.(value as never);
    asked?.resolve(value as never);
  };

  const askNewOwner = (newOwner: string) => {
    if (newOwner === owner) return;
    owner = newOwner;
    interim = undefined;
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
  const refuseIfMissing = () => {
    if (!isMissing()) return;
    for (const [id, asked] of unanswered) {
      // The interim history has these changes. They are stored if the database opens after all.
      if (interim && asked.question.name in interim.answers) continue;
      unanswered.delete(id);
      refuse(asked);
    }
  };
  const countFailures = (more: number) => {
    failures += more;
    if (isMissing()) tellLoss('isMissing');
    refuseIfMissing();
  };

  /** Lets the member chat while the database's code loads, which takes long over a slow connection. */
  const answerMeanwhile = (asked: Asked) => {
    const { question, resolve, onFirstAnswer } = asked;
    const { id, name, args } = question;
    const answers: Readonly<Record<string, (args: never) => unknown>> = interim?.answers ?? {};
    const answer = answers[name];
    if (!answer) return;
    if (name.startsWith('find')) {
      unanswered.delete(id);
      // In a task of its own, so that many messages in a row cause few renderings.
      setTimeout(() => resolve(answer(args as never) as never));
      return;
    }
    asked.question = interim?.limit(question) ?? question;
    const value = answer(args as never);
    // The message is waiting already. The server repeats it every minute, perhaps for hours if the code can't load.
    if (name === 'saveMessage' && value === undefined) unanswered.delete(id);
    asked.isAnnounced = value !== undefined;
    eventBus.post(new DatabaseAnswerEvent({ name, args, value } as DatabaseAnswer));
    if (asked.isAnnounced) onFirstAnswer?.(value as never);
    if (answeredMeanwhile.includes(name)) resolve(value as never);
  };
  isNewPhone(name).then((isNew) => {
    if (!isNew || owner) return;
    interim = createInterimHistory();
    for (const asked of [...unanswered.values()]) answerMeanwhile(asked);
  });

  /** Gives up an owner that stays silent. Looks for it first, because the phone may have stopped this tab instead. */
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
    /**
     * Questions are answered in their order. They wait while there is no owner, and fail if there can't be one.
     * `onFirstAnswer` is called once, at the latest when the change is stored.
     */
    ask: <Name extends keyof ChatQueries>(
      name: Name,
      args: Parameters<ChatQueries[Name]>[1],
      onFirstAnswer?: (value: ReturnType<ChatQueries[Name]>) => void,
    ): Promise<ReturnType<ChatQueries[Name]>> =>
      new Promise((resolve, reject) => {
        count += 1;
        const question = { id: `${tab} ${count}`, name, args };
        const asked: Asked = { question, resolve, reject, onFirstAnswer };
        unanswered.set(question.id, asked);
        if (owner) {
          tell({ question, owner });
          if (!replyTimer) awaitReply();
        } else {
          answerMeanwhile(asked);
          refuseIfMissing();
        }
      }),

    /** Whether messages are being stored. */
    isOpen: () => owner !== undefined,
    /** Whether messages will be stored once the database's code has loaded. */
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
