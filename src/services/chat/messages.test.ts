import openSqlite from '@sqlite.org/sqlite-wasm';
import { beforeEach, expect, it, vi } from 'vitest';
import { chatQueries } from '../../device/chatDatabase/chatQueries';
import { SqfliteHelper } from '../../device/chatDatabase/SqfliteHelper';
import { upgradeSchema } from '../../device/chatDatabase/upgradeSchema';
import { playSound } from '../../device/playSound';
import { ChatGroupInfo } from '../../domain/chat/ChatGroupInfo';
import { ChatUserInfo } from '../../domain/chat/ChatUserInfo';
import { ChatWsManager } from '../../server/sockets/socketManagers';
import { eventBus } from '../../store/eventBus';
import { FriendMessageEvent, GroupMessageEvent } from '../../store/events/ChatEvents';
import { RefreshAuthInfoAction } from '../../store/slices/authInfo';
import { RefreshChatMyGroupsAction } from '../../store/slices/chatMyGroups';
import { RefreshChatUserInfoAction } from '../../store/slices/chatUserInfo';
import { RefreshCurrentChatWindowAction } from '../../store/slices/currentChatWindow';
import { store } from '../../store/store';
import { chatHistory } from './chatHistory';
import { incomingMessages } from './incomingMessages';
import { sendMessage } from './sendMessage';

vi.mock('../../device/playSound', () => ({ playSound: vi.fn() }));

const { oo1 } = await openSqlite();
let database = new oo1.DB(':memory:');
vi.spyOn(SqfliteHelper, 'getDatabase').mockReturnValue({
  ask: async (name: keyof typeof chatQueries, args: never) => chatQueries[name](database, args),
} as never);

const sendCommand = vi.fn();
const acknowledged = () =>
  sendCommand.mock.calls.flatMap(([cmd, data]) =>
    cmd === 'deleteOutlineMessage' ? [data.uuid] : [],
  );
const announced: (string | undefined)[] = [];
for (const event of [FriendMessageEvent, GroupMessageEvent])
  eventBus.listen<FriendMessageEvent | GroupMessageEvent>(event, ({ message }) =>
    announced.push(message.uuid),
  );

const settle = () => new Promise((resolve) => setTimeout(resolve, 10));
const unread = () => store.getState().chatUnReadMessageCount;
const friend = { relationType: 'friend', relationId: '108' } as const;

const hear = (json: object) => {
  const message = {
    messageType: 'text',
    messageContent: '在吗',
    timeline: 5,
    from: '108',
    ...json,
  };
  const cmd = 'groupId' in json ? 'groupMessage' : 'friendMessage';
  incomingMessages[cmd](JSON.stringify({ friendId: '108', ...message }));
};

let login = 0;
beforeEach(() => {
  database = new oo1.DB(':memory:');
  upgradeSchema(database);
  login += 1;
  const id = String(login);
  store.dispatch(RefreshAuthInfoAction({ id, sid: id, loginTime: 0 }));
  const chatUserInfo = ChatUserInfo.fromJson({ id: '101', uid: id, nickName: '林夏' });
  store.dispatch(RefreshChatUserInfoAction(chatUserInfo));
  const chatGroupInfo = ChatGroupInfo.fromJson({ id: '7', createdTime: 0 });
  store.dispatch(RefreshChatMyGroupsAction({ chatGroupInfo }));
  sendCommand.mockReset().mockReturnValue(true);
  ChatWsManager.instance = { sendMessage: sendCommand } as never;
  vi.mocked(playSound).mockClear();
  announced.length = 0;
});

it('stores what arrives, counts and announces it once, and acknowledges it every time', async () => {
  hear({ uuid: 'a' });
  hear({ uuid: 'b', from: '101' });
  hear({ uuid: 'c', messageType: 'receiveRedPacket' });
  hear({ uuid: 'd', groupId: '7' });
  hear({ uuid: 'e', messageType: 'info' });
  await settle();
  expect(unread()).toBe(2);
  hear({ uuid: 'a', isOutlineMessage: true });
  hear({ uuid: 'a' });
  await settle();
  expect(unread()).toBe(2);
  expect(announced).toEqual(['a', 'b', 'c', 'd', 'e']);
  expect(acknowledged()).toEqual(['a', 'b', 'c', 'd', 'a', 'a']);
  // Friends are heard unless switched off, groups only where switched on.
  expect(playSound).toHaveBeenCalledTimes(2);
});

it('acknowledges nothing that it could not store', async () => {
  hear({ uuid: 'a', groupId: 'unknown' });
  database.exec('DROP TABLE chat_history_message');
  hear({ uuid: 'b' });
  await settle();
  expect(acknowledged()).toEqual([]);
});

it('leaves the copies of another account to that account', async () => {
  hear({ uuid: 'a' });
  store.dispatch(RefreshAuthInfoAction({ id: '999', sid: 'other', loginTime: 0 }));
  await settle();
  expect(acknowledged()).toEqual([]);
  expect(unread()).toBe(0);
});

it('takes what is said in the open conversation for read', async () => {
  hear({ uuid: 'a' });
  await settle();
  store.dispatch(RefreshCurrentChatWindowAction(friend));
  await chatHistory.markRead(friend);
  hear({ uuid: 'b' });
  await settle();
  expect(unread()).toBe(0);
});

it('counts nothing of friends and groups that the member no longer has', async () => {
  hear({ uuid: 'a' });
  hear({ uuid: 'b', groupId: '7' });
  await settle();
  incomingMessages.listFriends('["108"]');
  incomingMessages.listGroups('["7"]');
  await settle();
  expect(unread()).toBe(2);
  incomingMessages.listGroups('["108"]');
  await settle();
  expect(unread()).toBe(1);
  incomingMessages.listFriends('[]');
  await settle();
  expect(unread()).toBe(0);
});

it('keeps what was sent, whose tick turns green with the copy of the server', async () => {
  expect(sendMessage(friend, ' 你好 ', 'text')).toBe(true);
  sendCommand.mockReturnValue(false);
  expect(sendMessage(friend, '在路上', 'text')).toBe(false);
  expect(sendMessage(friend, '  ', 'text')).toBe(false);
  const [[, { uuid }]] = sendCommand.mock.calls as [[string, { uuid: string }]];
  expect(uuid).toMatch(/^[0-9a-f]{12}4[0-9a-f]{3}[89ab][0-9a-f]{15}$/);
  hear({ uuid, from: '101', messageContent: '你好', timeline: 1 });
  await settle();
  const { messages, isEnd } = await chatHistory.findMessages(friend);
  expect(isEnd).toBe(true);
  expect(messages.map(({ messageContent, isSendOk }) => [messageContent, isSendOk])).toEqual([
    ['在路上', 0],
    ['你好', 1],
  ]);
});

it('finds also what has only just come and waits to be stored', async () => {
  for (const [timeline, uuid] of ['a', 'b', 'c'].entries()) hear({ uuid, timeline });
  const { messages } = await chatHistory.findMessages(friend);
  expect(new Set(messages.map(({ uuid }) => uuid))).toEqual(new Set(['a', 'b', 'c']));
});

it('deletes also what waits to be stored', async () => {
  for (const uuid of ['a', 'b', 'c']) hear({ uuid, groupId: '7' });
  incomingMessages.deleteGroupUserMessage(
    JSON.stringify({ relationId: '7', fromId: '108', uuid: 'd', timeline: 6 }),
  );
  await settle();
  for (const uuid of ['e', 'f', 'g']) hear({ uuid });
  incomingMessages.removeFriend('108');
  await settle();
  expect(database.selectValue('SELECT count(*) FROM chat_history_message')).toBe(0);
  expect(acknowledged()).toEqual(['a', 'b', 'c', 'd', 'e', 'f', 'g']);
});

it('changes what a message carries, and passes over what it cannot read', async () => {
  hear({ uuid: 'a', messageContent: '{"id":1}' });
  await settle();
  database.exec(
    "INSERT INTO chat_history_message SELECT 'x', relationId, fromId, relationType, '{', timeline, isRead, isRevoke, isSendOk, atChatIds, owner FROM chat_history_message",
  );
  const changed = await chatHistory.changeContent('a', (text) => text.replace('1', '2'));
  expect(changed).toMatchObject({ uuid: 'a', friendId: '108', messageContent: '{"id":2}' });
  // The server hasn't heard yet that it has arrived.
  hear({ uuid: 'a', messageContent: '{"id":1}' });
  await settle();
  expect((await chatHistory.findMessages(friend)).messages).toEqual([changed]);
  expect(await chatHistory.changeContent('b', String)).toBeUndefined();
});
