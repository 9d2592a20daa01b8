import type { Database, SqlValue } from '@sqlite.org/sqlite-wasm';
import type { Conversation } from '../../domain/chat/Conversation';

/** Whose rows are meant: the id of the account that was logged in when they were written. */
interface Owned {
  readonly owner: string;
}

/** A message as its table keeps it. */
export interface MessageRow extends Owned, Conversation {
  readonly id: string;
  readonly fromId: string | null;
  /** The whole message as JSON text. */
  readonly content: string;
  readonly timeline: number;
  readonly isRead: number;
  readonly isSendOk: number;
  /** The mentioned chat ids as JSON text. */
  readonly atChatIds: string;
}

export interface FoundMessage {
  readonly content: string;
  readonly isRead: number;
  readonly isSendOk: number;
  readonly isRevoke: number;
}

/** A conversation with its last message. */
export interface FoundConversation extends Conversation {
  readonly id: string;
  readonly content: string;
  readonly timeline: number;
  readonly isRevoke: number;
  readonly unReadCount: number;
  /** 1 where an unread message mentions the member. */
  readonly isMentioned: number;
}

export interface UsedPhrase {
  readonly id: string;
  readonly value: string;
  readonly type: 'emoji' | 'interestWords';
  readonly timeline: number;
}

type Values = Readonly<Record<string, SqlValue>>;

/** Each name in the statement stands for the value of that name. */
const bind = (sql: string, values: object) =>
  Object.fromEntries(
    [...new Set(sql.match(/:\w+/g))].map((name) => [name, (values as Values)[name.slice(1)]]),
  ) as Values;

const change = (database: Database, sql: string, values: object) => {
  database.exec({ sql, bind: bind(sql, values) });
};

const select = <Row>(database: Database, sql: string, values: object) =>
  database.selectObjects(sql, bind(sql, values)) as unknown as readonly Row[];

const ofConversation =
  'owner = :owner AND relationType = :relationType AND relationId = :relationId';

const countUnread = (database: Database, owned: Owned) =>
  Number(
    database.selectValue(
      'SELECT count(*) FROM chat_history_message WHERE owner = :owner AND isRead = 0',
      { ':owner': owned.owner },
    ),
  );

/** What changes the history gives the number of unread messages that the owner has then. */
const thenCountUnread =
  <Args extends Owned>(sql: string) =>
  (database: Database, args: Args) => {
    change(database, sql, args);
    return countUnread(database, args);
  };

/**
 * A message is kept under its own id. Two accounts that share a phone can share a conversation too: whichever gets a message
 * second has it under that id with the account's behind it, or each would take the other's history away.
 */
const listKeys = (id: string) => `${id}, ${id} || ' ' || :owner`;
const withRevocation =
  "LEFT JOIN chat_revoke_message AS r ON r.id = replace(m.id, ' ' || m.owner, '')";

const found = `m.content, m.isRead, m.isSendOk, m.isRevoke OR r.id IS NOT NULL AS isRevoke
  FROM chat_history_message AS m ${withRevocation}`;

/** All that is asked of the chat's database. Each is one transaction, and does no harm when it runs twice. */
export const chatQueries = {
  countUnread,

  /**
   * Takes in messages. One that is there already is replaced, but what was read stays read and what the server has
   * confirmed stays confirmed.
   */
  saveMessages(database: Database, { owner, rows }: Owned & { rows: readonly MessageRow[] }) {
    change(
      database,
      `INSERT INTO chat_history_message
        (id, relationId, fromId, relationType, content, timeline, isRead, isSendOk, isRevoke, atChatIds, owner)
      SELECT iif(EXISTS (
          SELECT 1 FROM chat_history_message AS m
          WHERE m.id = new.id AND m.owner <> new.owner OR m.id = new.secondId
        ), new.secondId, new.id),
        value->>'relationId', value->>'fromId', value->>'relationType', value->>'content',
        value->>'timeline', value->>'isRead', value->>'isSendOk', 0, value->>'atChatIds', new.owner
      FROM (
        SELECT value, value->>'id' AS id, value->>'owner' AS owner,
          value->>'id' || ' ' || (value->>'owner') AS secondId
        FROM json_each(:rows)
      ) AS new WHERE true
      ON CONFLICT (id) DO UPDATE SET
        relationId = excluded.relationId, fromId = excluded.fromId, relationType = excluded.relationType,
        content = excluded.content, timeline = excluded.timeline, atChatIds = excluded.atChatIds,
        isRead = max(excluded.isRead, isRead AND owner = excluded.owner),
        isSendOk = max(excluded.isSendOk, isSendOk AND owner = excluded.owner),
        owner = excluded.owner`,
      { rows: JSON.stringify(rows) },
    );
    return countUnread(database, { owner });
  },

  /** The newest messages of a conversation, or those before one of them, newest first. */
  findMessages(
    database: Database,
    args: Owned & Conversation & { before: number; beforeId: string; limit: number },
  ): readonly FoundMessage[] {
    // As one text, a page comes out of SQLite eight times as fast as cell by cell.
    const sql = `
      SELECT json_group_array(json_object(
        'content', content, 'isRead', isRead, 'isSendOk', isSendOk, 'isRevoke', isRevoke))
      FROM (
        SELECT ${found} WHERE m.owner = :owner AND m.relationType = :relationType AND m.relationId = :relationId
          AND (m.timeline, m.rowid) < (:before, coalesce(
            (SELECT rowid FROM chat_history_message WHERE id IN (${listKeys(':beforeId')}) AND owner = :owner),
            9223372036854775807))
        ORDER BY m.timeline DESC, m.rowid DESC LIMIT :limit)`;
    return JSON.parse(String(database.selectValue(sql, bind(sql, args))));
  },

  findMessage: (database: Database, args: Owned & { id: string }) =>
    select<FoundMessage & Pick<MessageRow, 'relationType'>>(
      database,
      `SELECT m.relationType, ${found} WHERE m.id IN (${listKeys(':id')}) AND m.owner = :owner`,
      args,
    )[0],

  changeContent: (database: Database, args: Owned & { id: string; content: string }) =>
    change(
      database,
      `UPDATE chat_history_message SET content = :content
        WHERE id IN (${listKeys(':id')}) AND owner = :owner`,
      args,
    ),

  markRead: thenCountUnread<Owned & Conversation>(
    `UPDATE chat_history_message SET isRead = 1 WHERE ${ofConversation} AND isRead = 0`,
  ),

  /** Those not listed, as JSON text, can't be opened any more. */
  markLostRead: thenCountUnread<Owned & Pick<Conversation, 'relationType'> & { present: string }>(
    `UPDATE chat_history_message SET isRead = 1 WHERE owner = :owner AND relationType = :relationType AND isRead = 0
      AND relationId NOT IN (SELECT value FROM json_each(:present))`,
  ),

  deleteConversation: thenCountUnread<Owned & Conversation>(
    `DELETE FROM chat_history_message WHERE ${ofConversation}`,
  ),

  deleteMessages: thenCountUnread<Owned & { ids: string }>(
    `DELETE FROM chat_history_message WHERE owner = :owner AND id IN (
      SELECT value FROM json_each(:ids) UNION ALL SELECT value || ' ' || :owner FROM json_each(:ids))`,
  ),

  deleteGroupUserMessages: thenCountUnread<Owned & { relationId: string; fromId: string }>(
    'DELETE FROM chat_history_message WHERE owner = :owner AND relationId = :relationId AND fromId = :fromId',
  ),

  saveRevocation: (database: Database, args: Conversation & { messageId: string }) =>
    change(
      database,
      'REPLACE INTO chat_revoke_message (id, relationId, relationType) VALUES (:messageId, :relationId, :relationType)',
      args,
    ),

  /** Unread messages are few, and the old ones have to go before they are counted. */
  purgeUnread: (database: Database, args: { before: number }) =>
    change(
      database,
      'DELETE FROM chat_history_message WHERE isRead = 0 AND timeline < :before',
      args,
    ),

  /** True while there may be more of them. */
  purgeRead(database: Database, args: { before: number; limit: number }) {
    const sql = `DELETE FROM chat_history_message WHERE rowid IN
      (SELECT rowid FROM chat_history_message WHERE timeline < :before LIMIT :limit)`;
    change(database, sql, args);
    return database.changes() === args.limit;
  },

  /** The conversations of the owner, whose own chat id tells where somebody has mentioned them. */
  findConversations: (database: Database, { owner, chatId }: Owned & { chatId: string }) =>
    select<FoundConversation>(
      database,
      `WITH conversation AS (
        SELECT DISTINCT relationType, relationId FROM chat_history_message WHERE owner = :owner
      ), unread AS (
        SELECT relationType, relationId, count(*) AS unReadCount,
          max(instr(atChatIds, :mention) OR instr(atChatIds, '"0000000000"')) AS isMentioned
        FROM chat_history_message WHERE owner = :owner AND isRead = 0 GROUP BY relationType, relationId
      )
      SELECT c.relationType, c.relationId, m.id, m.timeline, m.content, r.id IS NOT NULL AS isRevoke,
        ifnull(u.unReadCount, 0) AS unReadCount, ifnull(u.isMentioned, 0) AS isMentioned
      FROM conversation AS c
      JOIN chat_history_message AS m ON m.rowid = (
        SELECT rowid FROM chat_history_message
        WHERE owner = :owner AND relationType = c.relationType AND relationId = c.relationId
        ORDER BY timeline DESC, rowid DESC LIMIT 1)
      LEFT JOIN unread AS u USING (relationType, relationId)
      ${withRevocation}`,
      { owner, mention: JSON.stringify(chatId) },
    ),

  /** What was used last stands first. */
  findUsedPhrases: (database: Database, args: Pick<UsedPhrase, 'type'>) =>
    select<Pick<UsedPhrase, 'value'>>(
      database,
      'SELECT value FROM chat_emoji_use_history WHERE type = :type ORDER BY timeline DESC',
      args,
    ).map(({ value }) => value),

  saveUsedPhrase: (database: Database, args: UsedPhrase) =>
    change(
      database,
      'REPLACE INTO chat_emoji_use_history (id, value, type, timeline) VALUES (:id, :value, :type, :timeline)',
      args,
    ),
};

export type ChatQueries = typeof chatQueries;
