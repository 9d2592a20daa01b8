import openSqlite from '@sqlite.org/sqlite-wasm';
import { bench, describe } from 'vitest';
import { chatQueries, type MessageRow } from '../src/device/chatDatabase/chatQueries';
import { upgradeSchema } from '../src/device/chatDatabase/upgradeSchema';

const COUNT = 100_000;
const owner = '1';

const createMessage = (index: number): MessageRow => ({
  id: `m${index}`,
  relationType: index % 2 ? 'friend' : 'group',
  relationId: String(index % 50),
  fromId: '8',
  content: JSON.stringify({ uuid: `m${index}`, messageContent: '明早六点半江滩集合'.repeat(4) }),
  timeline: index,
  isRead: index < COUNT - 1000 ? 1 : 0,
  isSendOk: 1,
  atChatIds: '[]',
  owner,
});

/*
 * The worker's queries during a chat. A page of messages should take a millisecond. Storing a message takes longer on
 * a phone, which also writes to its disk.
 */
describe(`the chat's history with ${COUNT} messages`, async () => {
  const { oo1 } = await openSqlite();
  const database = new oo1.DB(':memory:');
  upgradeSchema(database);
  database.transaction(() => {
    for (let index = 0; index < COUNT; index += 1)
      chatQueries.saveMessage(database, createMessage(index));
  });
  const conversation = { owner, relationType: 'friend', relationId: '7' } as const;
  let count = COUNT;

  bench('find the newest page of a conversation', () => {
    const newest = { before: Number.MAX_SAFE_INTEGER, beforeId: '', limit: 100 };
    chatQueries.findMessages(database, { ...conversation, ...newest });
  });
  bench('find an older page', () => {
    const older = { before: COUNT / 2 + 7, beforeId: `m${COUNT / 2 + 7}`, limit: 100 };
    chatQueries.findMessages(database, { ...conversation, ...older });
  });
  bench('store a message', () => {
    count += 1;
    chatQueries.saveMessage(database, createMessage(count));
  });
  bench('look for old messages where there are none', () => {
    chatQueries.purge(database, { before: 0, lastStored: `m${COUNT - 1}` });
  });
  bench('list the conversations', () => {
    chatQueries.findConversations(database, { owner, chatId: '9' });
  });
});
