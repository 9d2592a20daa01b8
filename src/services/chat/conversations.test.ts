import openSqlite from '@sqlite.org/sqlite-wasm';
import { expect, it, vi } from 'vitest';
import { chatQueries } from '../../device/chatDatabase/chatQueries';
import { SqfliteHelper } from '../../device/chatDatabase/SqfliteHelper';
import { upgradeSchema } from '../../device/chatDatabase/upgradeSchema';
import { ChatUserInfo } from '../../domain/chat/ChatUserInfo';
import { RefreshAuthInfoAction } from '../../store/slices/authInfo';
import { RefreshChatUserInfoAction } from '../../store/slices/chatUserInfo';
import { store } from '../../store/store';
import { conversations, deleteConversation, renewConversations } from './conversations';

const { oo1 } = await openSqlite();
const database = new oo1.DB(':memory:');
upgradeSchema(database);
const ask = vi.fn(async (name: keyof typeof chatQueries, args: never) =>
  chatQueries[name](database, args),
);
vi.spyOn(SqfliteHelper, 'getDatabase').mockReturnValue({ ask } as never);

const save = (owner: string, relationId: string, unread: readonly boolean[]) =>
  chatQueries.saveMessages(database, {
    owner,
    rows: unread.map((isUnread, index) => ({
      id: `${owner} ${relationId} ${index}`,
      relationType: 'friend',
      relationId,
      fromId: relationId,
      content: '{}',
      // All at the same time: each conversation still counts once.
      timeline: 5,
      isRead: Number(!isUnread),
      isSendOk: 1,
      atChatIds: '["1"]',
      owner,
    })),
  });

const readCounts = () =>
  conversations.state.get().value?.map((row) => [row.relationId, row.unReadCount]);
const readTotal = () => store.getState().chatUnReadMessageCount;

it('agrees with the count of all that is unread, whatever happens to the conversations', async () => {
  store.dispatch(RefreshAuthInfoAction({ id: '7', sid: 's', loginTime: 0 }));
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
  expect([readCounts(), readTotal()]).toEqual([[['b', 1]], 1]);
});

it('asks seldom when much changes at once, and last of all for what holds then', async () => {
  ask.mockClear();
  const first = renewConversations();
  for (let change = 0; change < 20; change += 1) renewConversations();
  save('7', 'd', [true]);
  await first;
  expect(ask).toHaveBeenCalledTimes(2);
  expect(readCounts()).toContainEqual(['d', 1]);
});
