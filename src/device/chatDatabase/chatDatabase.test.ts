import openSqlite, { type Database } from '@sqlite.org/sqlite-wasm';
import { beforeAll, beforeEach, describe, expect, it } from 'vitest';
import { chatQueries, type MessageRow } from './chatQueries';
import type { Loss } from './messages';
import { OwnedDatabase } from './OwnedDatabase';
import { upgradeSchema } from './upgradeSchema';

let sqlite: Awaited<ReturnType<typeof openSqlite>>;
beforeAll(async () => {
  sqlite = await openSqlite();
});

const friend = { relationType: 'friend', relationId: '8' } as const;
const row = (id: string, timeline: number, change: Partial<MessageRow> = {}): MessageRow => ({
  ...friend,
  id,
  timeline,
  fromId: '8',
  content: id,
  isRead: 0,
  isSendOk: 1,
  atChatIds: '[]',
  owner: '1',
  ...change,
});

describe('upgradeSchema', () => {
  const oldColumns =
    'id varchar(32) PRIMARY KEY, relationId varchar(32), relationType varchar(32), content text, timeline datetime, isRead INTEGER, isRevoke INTEGER, owner varchar(32)';

  it.each([
    [1, '', { isSendOk: 1, atChatIds: null, fromId: null }, 0],
    [3, '', { isSendOk: 1, atChatIds: null, fromId: null }, 0],
    [
      6,
      ", isSendOk INTEGER DEFAULT 0, atChatIds text DEFAULT '[]'",
      { isSendOk: 0, atChatIds: '[]', fromId: null },
      1,
    ],
  ])('keeps the messages of a file of version %i', (version, columns, added, phrases) => {
    const database = new sqlite.oo1.DB(':memory:');
    database.exec(`
      CREATE TABLE chat_history_message (${oldColumns}${columns});
      INSERT INTO chat_history_message (id, relationId, relationType, content, timeline, isRead, isRevoke, owner)
        VALUES ('a', '8', 'friend', 'text', 5, 1, 0, '1');
      CREATE TABLE chat_emoji_use_history (id varchar(32) PRIMARY KEY, value text, type varchar(32), timeline datetime);
      INSERT INTO chat_emoji_use_history VALUES ('b', 'x', 'emoji', 1);
      PRAGMA user_version = ${version}`);
    upgradeSchema(database);
    upgradeSchema(database);
    expect(database.selectObjects('SELECT * FROM chat_history_message')).toMatchObject([
      { id: 'a', content: 'text', timeline: 5, isRead: 1, ...added },
    ]);
    expect(database.selectValue('SELECT count(*) FROM chat_emoji_use_history')).toBe(phrases);
    expect(database.selectValue('PRAGMA user_version')).toBe(11);
    expect(chatQueries.saveMessages(database, { owner: '1', rows: [row('c', 6)] })).toBe(1);
  });

  it('leaves a file at its version when a step fails', () => {
    const database = new sqlite.oo1.DB(':memory:');
    database.exec('PRAGMA user_version = 3');
    expect(() => upgradeSchema(database)).toThrow('chat_history_message');
    expect(database.selectValue('PRAGMA user_version')).toBe(3);
  });
});

describe('chatQueries', () => {
  let database: Database;
  beforeEach(() => {
    database = new sqlite.oo1.DB(':memory:');
    upgradeSchema(database);
  });
  const save = (...rows: MessageRow[]) => chatQueries.saveMessages(database, { owner: '1', rows });
  const find = (limit: number, before = Number.MAX_SAFE_INTEGER, beforeId = '') =>
    chatQueries
      .findMessages(database, { ...friend, owner: '1', before, beforeId, limit })
      .map(({ content }) => content)
      .join('');

  it('counts a message once and keeps what is known of it', () => {
    expect(save(row('a', 1), row('b', 2, { isRead: 1, isSendOk: 0 }))).toBe(1);
    expect(save(row('a', 1))).toBe(1);
    expect(chatQueries.markRead(database, { ...friend, owner: '1' })).toBe(0);
    // The server's copies come after both were read.
    expect(save(row('a', 1, { content: 'A' }), row('b', 3))).toBe(0);
    expect(save(row('b', 2, { isSendOk: 0 }))).toBe(0);
    expect(
      chatQueries.findMessages(database, {
        ...friend,
        owner: '1',
        before: 9,
        beforeId: '',
        limit: 9,
      }),
    ).toEqual([
      { content: 'b', isRead: 1, isSendOk: 1, isRevoke: 0 },
      { content: 'A', isRead: 1, isSendOk: 1, isRevoke: 0 },
    ]);
  });

  it('gives page after page, also where many share a time', () => {
    save(...'abcde'.split('').map((id) => row(id, 7)), row('f', 8), row('z', 7, { owner: '2' }));
    expect(find(3)).toBe('fed');
    expect(find(3, 7, 'd')).toBe('cba');
    // A line that isn't stored can be the oldest on the page.
    expect(find(3, 8, 'info')).toBe('fed');
  });

  it('lists conversations with their last message, what is unread and who is mentioned', () => {
    const group = { relationType: 'group', relationId: '8' } as const;
    save(
      row('a', 1),
      row('b', 5),
      row('c', 5, { isRead: 1 }),
      row('d', 4, { ...group, atChatIds: '["77","9"]' }),
      row('e', 3, { ...group, isRead: 1, atChatIds: '["0000000000"]' }),
      row('x', 9, { owner: '2', atChatIds: '["7"]' }),
    );
    chatQueries.saveRevocation(database, { ...group, messageId: 'd' });
    const list = (chatId: string) =>
      chatQueries.findConversations(database, { owner: '1', chatId });
    expect(list('77')).toEqual([
      {
        ...friend,
        id: 'c',
        timeline: 5,
        content: 'c',
        isRevoke: 0,
        unReadCount: 2,
        isMentioned: 0,
      },
      { ...group, id: 'd', timeline: 4, content: 'd', isRevoke: 1, unReadCount: 1, isMentioned: 1 },
    ]);
    expect(list('7')[1]?.isMentioned).toBe(0);
  });

  it("deletes nothing of another account's", () => {
    save(row('a', 1), row('b', 1), row('c', 1, { fromId: '5' }), row('x', 1, { owner: '2' }));
    expect(chatQueries.deleteMessages(database, { owner: '1', ids: '["a","x"]' })).toBe(2);
    const sender = { relationId: '8', fromId: '5', owner: '1' };
    expect(chatQueries.deleteGroupUserMessages(database, sender)).toBe(1);
    expect(chatQueries.deleteConversation(database, { ...friend, owner: '1' })).toBe(0);
    expect(chatQueries.countUnread(database, { owner: '2' })).toBe(1);
  });

  it('keeps a message for each account of the phone that has it', () => {
    for (const change of [{}, { owner: '2', isRead: 1 }, { owner: '2' }, {}, { owner: '3' }])
      save(row('a', 1, change), row('b', 2, change));
    const count = (owner: string) => chatQueries.countUnread(database, { owner });
    expect(['1', '2', '3'].map(count)).toEqual([2, 0, 2]);
    chatQueries.changeContent(database, { owner: '2', id: 'a', content: 'A' });
    chatQueries.saveRevocation(database, { ...friend, messageId: 'a' });
    expect(chatQueries.deleteMessages(database, { owner: '1', ids: '["a"]' })).toBe(1);
    expect(chatQueries.deleteMessages(database, { owner: '3', ids: '["a","b"]' })).toBe(0);
    // The server repeats itself after the first of them has gone.
    save(row('a', 1, { owner: '2', content: 'A' }));
    const findAs = (owner: string, before: number, beforeId: string) =>
      chatQueries
        .findMessages(database, { ...friend, owner, before, beforeId, limit: 9 })
        .map(({ content, isRevoke }) => `${content}${isRevoke}`);
    expect([findAs('1', 9, ''), findAs('2', 9, ''), findAs('2', 2, 'b')]).toEqual([
      ['b0'],
      ['b0', 'A1'],
      ['A1'],
    ]);
    expect(chatQueries.findMessage(database, { owner: '2', id: 'a' })?.content).toBe('A');
    expect(chatQueries.findMessage(database, { owner: '1', id: 'a' })).toBeUndefined();
  });

  it('purges what is old, whoever it belongs to', () => {
    save(
      row('a', 1),
      row('b', 1, { isRead: 1 }),
      row('c', 2, { isRead: 1, owner: '2' }),
      row('d', 9),
    );
    chatQueries.purgeUnread(database, { before: 9 });
    expect(find(9)).toBe('db');
    const purgeSome = () => chatQueries.purgeRead(database, { before: 9, limit: 1 });
    expect([purgeSome(), purgeSome(), purgeSome()]).toEqual([true, true, false]);
    expect(database.selectValue('SELECT group_concat(id) FROM chat_history_message')).toBe('d');
  });
});

it('goes on in memory when the phone is full', async () => {
  class SmallFile extends sqlite.oo1.DB {
    constructor() {
      super(':memory:');
      this.exec('PRAGMA max_page_count = 20');
    }
  }
  const pool = { OpfsSAHPoolDb: SmallFile, getFileNames: () => [] };
  const phone = Object.assign(Object.create(sqlite), { installOpfsSAHPoolVfs: async () => pool });
  const losses: Loss[] = [];
  const database = await OwnedDatabase.open(phone, (loss) => losses.push(loss));
  const saveLong = (id: string) => {
    const rows = [row(id, Date.now(), { content: 'x'.repeat(30_000) })];
    return database.run({ name: 'saveMessages', args: { owner: '1', rows } });
  };
  // The third has no room any more and is the first in memory.
  expect(['a', 'b', 'c'].map(saveLong)).toEqual([1, 2, 1]);
  expect(losses).toEqual(['isTemporary']);
});
