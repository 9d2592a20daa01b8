import openSqlite from '@sqlite.org/sqlite-wasm';
import { beforeEach, expect, it, vi } from 'vitest';
import { chatQueries } from '../../device/chatDatabase/chatQueries';
import type { ChannelMessage, Question } from '../../device/chatDatabase/messages';
import { upgradeSchema } from '../../device/chatDatabase/upgradeSchema';

const playSound = vi.hoisted(() => vi.fn());
vi.mock('../../device/playSound', () => ({ playSound }));
vi.mock('./sendCommand', () => ({ sendCommand: () => true }));

const { oo1 } = await openSqlite();
const friend = { relationType: 'friend', relationId: '8' } as const;
const conversation = { ...friend, owner: '1' };

let questions: Question[] = [];
let tell: (message: ChannelMessage) => void;

class FakeChannel {
  onmessage?: (event: { readonly data: ChannelMessage }) => void;
  constructor() {
    tell = (data) => this.onmessage?.({ data });
  }
  postMessage(message: ChannelMessage) {
    if ('question' in message) questions.push(message.question);
  }
}
class FakeWorker {
  postMessage() {}
}

beforeEach(() => {
  questions = [];
  playSound.mockClear();
  vi.stubGlobal('BroadcastChannel', FakeChannel);
  vi.stubGlobal('Worker', FakeWorker);
  vi.stubGlobal('document', { visibilityState: 'visible' });
  vi.stubGlobal('addEventListener', () => {});
  const getDirectory = async () => ({ keys: () => [].values() });
  const locks = { query: async () => ({ held: [] }) };
  vi.stubGlobal('navigator', { locks, storage: { getDirectory } });
  vi.resetModules();
});

const openChat = async () => {
  const [{ incomingMessages }, { beginChatLogin }, { store }, { eventBus }, events] =
    await Promise.all([
      import('./incomingMessages'),
      import('./chatLogin'),
      import('../../store/store'),
      import('../../store/eventBus'),
      import('../../store/events/ChatEvents'),
    ]);
  const { RefreshChatUserInfoAction } = await import('../../store/slices/chatUserInfo');
  const { ChatUserInfo } = await import('../../domain/chat/ChatUserInfo');
  const messageVideoSet = JSON.stringify({ isOpen: true, disableFriends: [], openGroups: [] });
  const me = ChatUserInfo.fromJson({ id: '1', messageVideoSet });
  store.dispatch(RefreshChatUserInfoAction(me));
  const login = beginChatLogin('s', '1');
  const shown: (string | undefined)[] = [];
  eventBus.listen(events.FriendMessageEvent, ({ message }) => shown.push(message.uuid));
  const receive = (uuid: string, timeline: number) => {
    const message = { uuid, timeline, friendId: '8', from: '8', to: '1', messageType: 'text' };
    incomingMessages.friendMessage(login, JSON.stringify({ ...message, messageContent: uuid }));
  };
  return { receive, shown };
};

/** Opens the database and carries out what has waited for it. */
const openDatabase = (isOtherTabFirst: boolean) => {
  const database = new oo1.DB(':memory:');
  upgradeSchema(database);
  tell({ owner: 'A' });
  expect(questions.filter(({ name }) => name === 'saveMessage')).toHaveLength(3);
  const carryOut = (question: Question) => ({
    question,
    value: chatQueries[question.name](database, question.args as never),
  });
  // The other tab has received the same messages.
  if (isOtherTabFirst) questions.filter(({ name }) => name === 'saveMessage').forEach(carryOut);
  const answerAll = () => tell({ answers: questions.splice(0).map(carryOut) });
  answerAll();
  return { database, answerAll };
};

it.each([false, true])(
  'announces messages once on a new phone and keeps those after a deletion, also if another tab stores them first: %s',
  async (isOtherTabFirst) => {
    const { receive, shown } = await openChat();
    const { chatHistory } = await import('./chatHistory');
    const { deleteConversation } = await import('./conversations');
    receive('a', 1);
    await vi.waitFor(() => expect(shown).toEqual(['a']));
    deleteConversation(friend);
    receive('b', 2);
    chatHistory.markRead(friend);
    receive('c', 3);
    // The server repeats messages until they are stored.
    for (const [uuid, time] of [
      ['a', 1],
      ['c', 3],
    ] as const)
      receive(uuid, time);
    // Doesn't wait for the database.
    await chatHistory.deleteMessages(['unknown']);
    expect(playSound).toHaveBeenCalledTimes(3);

    const { database, answerAll } = openDatabase(isOtherTabFirst);
    const page = { ...conversation, before: 9, beforeId: '', limit: 9 };
    const stored = chatQueries.findMessages(database, page);
    expect(stored.map(({ content, isRead }) => [JSON.parse(content).uuid, isRead])).toEqual([
      ['c', 0],
      ['b', 1],
    ]);
    receive('d', 4);
    answerAll();
    await vi.waitFor(() => expect(shown).toContain('d'));
    expect(shown).toEqual(['a', 'b', 'c', 'd']);
    expect(playSound).toHaveBeenCalledTimes(4);
  },
);
