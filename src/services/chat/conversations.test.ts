import { expect, it } from 'vitest';
import { chatQueries } from '../../device/chatDatabase/chatQueries';
import { ChatUserInfo } from '../../domain/chat/ChatUserInfo';
import { RefreshAuthInfoAction } from '../../store/slices/authInfo';
import { RefreshChatUserInfoAction } from '../../store/slices/chatUserInfo';
import { store } from '../../store/store';
import { beginChatLogin } from './chatLogin';
import { conversations, deleteConversation, renewConversations } from './conversations';
import { openTestDatabase } from './testing/openTestDatabase';

const { database, ask } = openTestDatabase();
let count = 0;

const save = (owner: string, relationId: string, unread: readonly boolean[]) => {
  for (const isUnread of unread) {
    count += 1;
    chatQueries.saveMessage(database, {
      id: String(count),
      relationType: 'friend',
      relationId,
      fromId: relationId,
      content: '{}',
      // The same time for all: each conversation still counts once.
      timeline: 5,
      isRead: Number(!isUnread),
      isSendOk: 1,
      atChatIds: '["1"]',
      owner,
    });
  }
};

const readCounts = () =>
  conversations.state.get().value?.map((row) => [row.relationId, row.unReadCount]);
const readTotal = () => store.getState().chatUnReadMessageCount;

it('counts what is unread in all conversations, also while one is being deleted', async () => {
  store.dispatch(RefreshAuthInfoAction({ id: '7', sid: 's', loginTime: 0 }));
  beginChatLogin('s', '7');
  store.dispatch(RefreshChatUserInfoAction(ChatUserInfo.fromJson({ id: '1' })));
  save('7', 'a', [true, true, true]);
  save('7', 'b', [false]);
  save('8', 'c', [true]);
  await renewConversations();
  expect(readCounts()).toEqual([
    ['a', 3],
    ['b', 0],
  ]);
  expect(readTotal()).toBe(3);

  const deleting = deleteConversation({ relationType: 'friend', relationId: 'a' });
  expect([readCounts(), readTotal()]).toEqual([[['b', 0]], 0]);
  save('7', 'b', [true, true]);
  await deleting;
  await renewConversations();
  expect([readCounts(), readTotal()]).toEqual([[['b', 2]], 2]);
});

it('finds mentions of the member once the profile has arrived', async () => {
  const readMentions = () =>
    conversations.state.get().value?.flatMap((row) => (row.isMentioned ? [row.relationId] : []));
  store.dispatch(RefreshChatUserInfoAction(undefined));
  await renewConversations();
  expect(readMentions()).toEqual([]);
  store.dispatch(RefreshChatUserInfoAction(ChatUserInfo.fromJson({ id: '1' })));
  await expect.poll(readMentions).toEqual(['b']);
});

it('keeps the other conversations when one is deleted before they have loaded', async () => {
  const before = readCounts();
  conversations.forget();
  renewConversations();
  await deleteConversation({ relationType: 'friend', relationId: 'nobody' });
  await expect.poll(readCounts).toEqual(before);
});

it('shows a conversation again if it could not be deleted', async () => {
  const before = readCounts();
  ask.mockRejectedValueOnce(new Error('disk'));
  const deleting = deleteConversation({ relationType: 'friend', relationId: 'b' });
  expect(readCounts()).toEqual([]);
  expect(await deleting).toBe(false);
  expect(readCounts()).toEqual(before);
});

it('sends few queries for many changes, the last one after all of them', async () => {
  ask.mockClear();
  const first = renewConversations();
  for (let change = 0; change < 20; change += 1) renewConversations();
  save('7', 'd', [true]);
  await first;
  expect(ask).toHaveBeenCalledTimes(2);
  expect(readCounts()).toContainEqual(['d', 1]);
});
