import openSqlite from '@sqlite.org/sqlite-wasm';
import { expect, it } from 'vitest';
import { chatQueries, type FoundConversation, type MessageRow } from './chatQueries';
import { createInterimHistory } from './createInterimHistory';
import { upgradeSchema } from './upgradeSchema';

const { oo1 } = await openSqlite();

const friend = { relationType: 'friend', relationId: '8' } as const;
const group = { relationType: 'group', relationId: '8' } as const;
const owner = '1';

const save = (id: string, timeline: number, changes: Partial<MessageRow> = {}) =>
  [
    'saveMessage',
    {
      ...friend,
      id,
      timeline,
      fromId: '8',
      content: `${id} ${timeline}`,
      isRead: 0,
      isSendOk: 1,
      atChatIds: '[]',
      owner,
      ...changes,
    },
  ] as const;
const findPage = (limit: number, before = Number.MAX_SAFE_INTEGER, beforeId = '') =>
  ['findMessages', { ...friend, owner, before, beforeId, limit }] as const;

const sort = (found: readonly FoundConversation[]) =>
  found.toSorted((one, other) => one.relationType.localeCompare(other.relationType));

it('answers like the database', () => {
  const database = new oo1.DB(':memory:');
  upgradeSchema(database);
  const { answers: history } = createInterimHistory();
  const steps = [
    save('a', 5, { isSendOk: 0, isRead: 1 }),
    save('b', 7),
    save('c', 7),
    save('other member', 9, { owner: '2' }),
    save('e', 2, { ...group, fromId: '5', isRead: 1, atChatIds: '["0000000000"]' }),
    save('d', 3, { ...group, atChatIds: '["77"]' }),
    save('j', 1, { isSendOk: 0, isRead: 1 }),
    // The server confirms, repeats and sends late.
    save('a', 6),
    save('b', 8),
    save('f', 4),
    findPage(2),
    findPage(2, 7, 'b'),
    // An id that isn't stored.
    findPage(2, 6, 'info'),
    ['saveRevocation', { ...friend, messageId: 'c', timeline: 9 }],
    ['saveRevocation', { ...friend, messageId: 'g', timeline: 9 }],
    save('g', 1),
    ['deleteMessages', { owner, ids: ['b', 'j', 'other member', 'unknown'] }],
    save('b', 8),
    save('j', 1),
    ['markRead', { ...friend, owner }],
    save('h', 8, { ...group, atChatIds: '["0000000000"]' }),
    ['deleteGroupUserMessages', { owner, relationId: '8', fromId: '5' }],
    ['deleteConversation', { ...group, owner }],
    ['markRead', { ...group, owner }],
    save('i', 8, group),
  ] as const;
  for (const [name, args] of steps) {
    expect(history[name](args as never)).toEqual(chatQueries[name](database, args as never));
    for (const reader of [owner, '2', '3']) {
      const conversations = { owner: reader, chatId: '77' };
      const found = chatQueries.findConversations(database, conversations);
      expect(sort(history.findConversations(conversations))).toEqual(sort(found));
      const messages = { ...findPage(9)[1], owner: reader };
      expect(history.findMessages(messages)).toEqual(chatQueries.findMessages(database, messages));
    }
  }
});
