import { beforeEach, expect, it, vi } from 'vitest';
import { chatQueries } from '../../device/chatDatabase/chatQueries';
import { setServerClock } from '../../device/serverClock';
import { ChatConfig } from '../../domain/chat/ChatConfig';
import { ChatGroupInfo } from '../../domain/chat/ChatGroupInfo';
import { GroupMessage } from '../../domain/chat/ChatMessage';
import { ChatWsManager } from '../../server/sockets/socketManagers';
import { RefreshChatConfigAction } from '../../store/slices/chatConfig';
import { RefreshChatMyGroupsAction } from '../../store/slices/chatMyGroups';
import { store } from '../../store/store';
import { beginChatLogin, closeChat } from './chatLogin';
import { conversations } from './conversations';
import { keepChat } from './keepChat';
import { openTestDatabase } from './testing/openTestDatabase';
import { unstoredMessages } from './unstoredMessages';

const sendCommand = vi.fn();
const takeCommands = () => sendCommand.mock.calls.splice(0).map(([cmd]) => cmd);

beforeEach(() => {
  vi.useFakeTimers({ now: Date.parse('2027-01-01T12:00:00Z') });
  sendCommand.mockReset().mockReturnValue(true);
  ChatWsManager.instance = { sendMessage: sendCommand, close: vi.fn() } as never;
  const isOpenChat = { isOpenChat: true };
  store.dispatch(RefreshChatConfigAction(ChatConfig.fromJson(isOpenChat)));
  return () => {
    closeChat();
    vi.useRealTimers();
  };
});

it('deletes messages that are a week old by the clock of the server, but none that arrive now', async () => {
  const { database } = openTestDatabase();
  const day = 24 * 60 * 60 * 1000;
  const now = Date.now();
  const save = (age: number) =>
    chatQueries.saveMessage(database, {
      id: `${age} days`,
      relationType: 'friend',
      relationId: '8',
      fromId: '8',
      content: '{}',
      timeline: now - age * day,
      isRead: age % 2,
      isSendOk: 1,
      atChatIds: '[]',
      owner: '1',
    });
  const list = () => database.selectValues('SELECT id FROM chat_history_message');
  for (const age of [0, 6, 8]) save(age);
  vi.setSystemTime(now + 30 * day);
  keepChat(beginChatLogin('s', '1'));
  await vi.advanceTimersByTimeAsync(10_000);
  // The server has kept this one while the member was away.
  save(9);
  expect(list()).toEqual(['0 days', '6 days', '8 days', '9 days']);
  setServerClock(now);
  await vi.advanceTimersByTimeAsync(0);
  expect(list()).toEqual(['0 days', '6 days', '9 days']);
});

it('requests kept messages as often as needed, until the login ends', async () => {
  openTestDatabase();
  const login = beginChatLogin('s', '1');
  keepChat(login);
  expect(takeCommands()).toEqual(['receiveOutlineMessage']);
  await vi.advanceTimersByTimeAsync(5000);
  // The answers to the first requests may have got lost.
  expect(takeCommands()).toEqual(['getChatUserInfo', 'getMyFriends', 'getMyGroups']);
  const countRequests = async () => {
    await vi.advanceTimersByTimeAsync(5000);
    return takeCommands().filter((cmd) => cmd === 'receiveOutlineMessage').length;
  };
  // Repeats the request unless the count falls, and stops for messages that can't be stored.
  const requests: number[] = [];
  for (const count of [9, 9, 5, 0, 3, undefined, undefined, undefined, undefined]) {
    if (count !== undefined) login.takeKeptCount(count);
    requests.push(await countRequests());
  }
  expect(requests).toEqual([1, 1, 0, 0, 1, 1, 1, 0, 0]);
  expect(store.getState().chatOutlineMessageCount).toBe(0);

  // After each of several short outages, a message arrives at once.
  for (let outage = 1; outage <= 5; outage += 1) {
    login.takeKeptCount(1);
    expect(await countRequests()).toBe(1);
    login.takeKeptCount(0);
  }

  closeChat();
  await vi.advanceTimersByTimeAsync(120_000);
  expect(takeCommands()).toEqual([]);
});

it('stops requesting a message that the device cannot store, although others arrive', async () => {
  openTestDatabase();
  const login = beginChatLogin('s', '1');
  keepChat(login);
  for (let second = 0; second < 60; second += 1) {
    // The server counts the first message again after each other one.
    login.send('deleteOutlineMessage', { cmd: 'friendMessage', uuid: `${second}`, timeline: 0 });
    login.showKeptCount();
    login.takeKeptCount(1);
    await vi.advanceTimersByTimeAsync(1000);
  }
  const requests = takeCommands().filter((cmd) => cmd === 'receiveOutlineMessage');
  expect(requests).toHaveLength(4);
});

it('requests kept messages as soon as the channel opens', () => {
  openTestDatabase();
  sendCommand.mockReturnValue(false);
  const login = beginChatLogin('s', '1');
  keepChat(login);
  sendCommand.mockReset().mockReturnValue(true);
  for (const count of [9, 10]) login.takeKeptCount(count);
  expect(takeCommands()).toEqual(['receiveOutlineMessage']);
});

it('requests each kept message only once while the database is opening, and shows their number', async () => {
  const { isOpening } = openTestDatabase();
  isOpening.mockReturnValue(true);
  const login = beginChatLogin('s', '1');
  const countRequests = async () => {
    await vi.advanceTimersByTimeAsync(30_000);
    return takeCommands().filter((cmd) => cmd === 'receiveOutlineMessage').length;
  };
  login.takeKeptCount(9);
  keepChat(login);
  expect(await countRequests()).toBe(1);
  // More have arrived while the channel was closed.
  login.takeKeptCount(12);
  expect(await countRequests()).toBe(1);
  expect(store.getState().chatOutlineMessageCount).toBe(12);
  isOpening.mockReturnValue(false);
  expect(await countRequests()).toBeGreaterThan(1);
});

it('stores an own message from before a reload as soon as its group is known again', async () => {
  const { database } = openTestDatabase();
  const login = beginChatLogin('s', '1');
  const message = { uuid: 'a', groupId: '7', from: '101', timeline: Date.now() };
  unstoredMessages.keepOwn(GroupMessage.fromJson(message));
  keepChat(login);
  const chatGroupInfo = ChatGroupInfo.fromJson({ id: '7', createdTime: 0 });
  store.dispatch(RefreshChatMyGroupsAction({ chatGroupInfo }));
  await vi.advanceTimersByTimeAsync(5000);
  expect(database.selectValues('SELECT id FROM chat_history_message')).toEqual(['a']);
});

it('reads the conversations once the database is found again', async () => {
  const { ask } = openTestDatabase();
  ask.mockRejectedValueOnce(new Error('no history'));
  keepChat(beginChatLogin('s', '1'));
  await vi.advanceTimersByTimeAsync(0);
  expect(conversations.state.get().error).toBeDefined();
  await vi.advanceTimersByTimeAsync(5000);
  expect(conversations.state.get().error).toBeUndefined();
});
