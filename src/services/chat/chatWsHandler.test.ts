import { expect, it, vi } from 'vitest';
import { ChatWsManager } from '../../server/sockets/socketManagers';
import { eventBus } from '../../store/eventBus';
import { ChatNoteEvent, HttpErrorEvent } from '../../store/events/NoteEvents';
import { store } from '../../store/store';
import { logOut } from '../account/logOut';
import { beginChatLogin, closeChat } from './chatLogin';
import { chatWsHandler } from './chatWsHandler';

const hear = chatWsHandler.invokeMethod;
const listIds = () => Object.keys(store.getState().chatMyFriends);

it('requests all data when the channel is ready, and keeps readable friends', () => {
  const sendMessage = vi.fn();
  ChatWsManager.instance = { sendMessage } as never;
  hear('updateFriend', '{"id":"9"}');
  hear('initChatData', '');
  expect(listIds()).toEqual([]);
  expect(sendMessage.mock.calls.flat()).toEqual(['getChatUserInfo', 'getMyFriends', 'getMyGroups']);
  expect(() => hear('myFriends', '[{"id":"1"},{"id":"2"},{"id":3}]')).toThrow('id');
  hear('removeFriend', '1');
  expect(listIds()).toEqual(['2']);
  // After a reconnect, an open conversation still needs its friend.
  hear('chatUserInfo', '{"id":"7"}');
  hear('initChatData', '');
  expect(listIds()).toEqual(['2']);
});

it('requests the number of kept messages after each reconnect', () => {
  const sendMessage = vi.fn(() => true);
  ChatWsManager.instance = { sendMessage, close: vi.fn() } as never;
  beginChatLogin('S1', '1');
  hear('initChatData', '');
  hear('initChatData', '');
  const counts = sendMessage.mock.calls
    .flat()
    .filter((cmd) => cmd === 'receiveOutlineMessageCount');
  expect(counts).toHaveLength(2);
  closeChat();
});

it('shows no alert after a logout in another tab, even if the tab was frozen meanwhile', async () => {
  vi.useFakeTimers();
  const told = vi.fn();
  const stop = eventBus.listen(HttpErrorEvent, told);
  ChatWsManager.instance = { close: vi.fn() } as never;
  beginChatLogin('S1', '1');
  // Both arrive when the phone wakes the tab up, in any order.
  hear('sessionExpire', '');
  logOut();
  await vi.advanceTimersByTimeAsync(5000);
  expect(told).not.toHaveBeenCalled();
  stop();
  vi.useRealTimers();
});

it('shows messages from the server', async () => {
  const told: object[] = [];
  for (const event of [ChatNoteEvent, HttpErrorEvent])
    eventBus.listen<object>(event, (notice) => told.push(notice));
  hear('info', '已发送申请');
  hear('error', '群不存在');
  hear('sessionExpire', '');
  await vi.waitFor(() =>
    expect(told).toEqual([
      new ChatNoteEvent('已发送申请'),
      new ChatNoteEvent('群不存在', true),
      new HttpErrorEvent('expire_session', '您的账号已在其它设备登录，请勿重复登录'),
    ]),
  );
});
