import { type Conversation, isSameConversation } from '../../domain/chat/Conversation';
import type { ChatQueries, FoundConversation, FoundMessage, MessageRow } from './chatQueries';
import type { Question } from './messages';

interface Row extends MessageRow {
  readonly isDeleted?: true;
}

type Answers = {
  readonly [Name in keyof ChatQueries]?: (
    args: Parameters<ChatQueries[Name]>[1],
  ) => ReturnType<ChatQueries[Name]>;
};

const getKey = ({ owner, id }: Row) => `${owner} ${id}`;

/**
 * The chat's history on a new phone while the database's code loads. It consists of the messages that wait to be
 * stored, and answers like `chatQueries`.
 */
export const createInterimHistory = () => {
  const rows = new Map<string, Row>();
  const revoked = new Set<string>();

  const find = (owner: string, isMeant: (row: Row) => boolean = () => true) =>
    [...rows.values()].filter((row) => row.owner === owner && !row.isDeleted && isMeant(row));

  const findOf = (conversation: Conversation & { readonly owner: string }) =>
    find(conversation.owner, (row) => isSameConversation(row, conversation));

  const change = (changed: readonly Row[], changes: Partial<Row>) => {
    for (const row of changed) rows.set(getKey(row), { ...row, ...changes });
    return changed.length;
  };

  const describe = ({ id, content, isRead, isSendOk }: Row): FoundMessage => ({
    content,
    messageContent: null,
    isRead,
    isSendOk,
    isRevoke: Number(revoked.has(id)),
  });

  const answers = {
    saveMessage(row) {
      const { isDeleted, isSendOk = 0, isRead = 0 } = rows.get(getKey(row)) ?? {};
      const isCopy = rows.has(getKey(row)) && isSendOk >= row.isSendOk && isRead >= row.isRead;
      if (isDeleted || isCopy) return undefined;
      const saved = {
        ...row,
        isRead: Math.max(row.isRead, isRead),
        isSendOk: Math.max(row.isSendOk, isSendOk),
      };
      rows.set(getKey(row), saved);
      return { relationType: row.relationType, ...describe(saved) };
    },

    findMessages({ before, beforeId, limit, ...conversation }) {
      const found = findOf(conversation)
        .sort((one, other) => one.timeline - other.timeline)
        .reverse();
      const last = found.findIndex(({ id }) => id === beforeId);
      return found
        .filter(({ timeline }, place) => place > last && timeline <= before)
        .slice(0, limit)
        .map(describe);
    },

    findConversations({ owner, chatId }) {
      const found = new Map<string, FoundConversation>();
      const mentions = [JSON.stringify(chatId), '"0000000000"'];
      for (const { relationType, relationId, id, content, timeline, ...row } of find(owner)) {
        const key = `${relationType} ${relationId}`;
        const former = found.get(key);
        const isUnread = row.isRead === 0;
        const isMentioned = isUnread && mentions.some((text) => row.atChatIds.includes(text));
        const isLast = !former || former.timeline <= timeline;
        found.set(key, {
          ...(isLast
            ? { relationType, relationId, id, content, timeline, isRevoke: Number(revoked.has(id)) }
            : former),
          unReadCount: (former?.unReadCount ?? 0) + Number(isUnread),
          isMentioned: Math.max(former?.isMentioned ?? 0, Number(isMentioned)),
        });
      }
      return [...found.values()];
    },

    /** Does nothing: open conversations show the change anyway, and the stored message will have it. */
    changeContent: () => undefined,

    markRead: (conversation) =>
      change(
        findOf(conversation).filter(({ isRead }) => isRead === 0),
        { isRead: 1 },
      ),

    deleteConversation: (conversation) => change(findOf(conversation), { isDeleted: true }),

    deleteMessages: ({ owner, ids }) =>
      change(
        find(owner, ({ id }) => ids.includes(id)),
        { isDeleted: true },
      ),

    deleteGroupUserMessages({ fromId, ...group }) {
      const messages = findOf({ relationType: 'group', ...group });
      return change(
        messages.filter((row) => row.fromId === fromId),
        { isDeleted: true },
      );
    },

    saveRevocation({ messageId }) {
      revoked.add(messageId);
      return 1;
    },
  } satisfies Answers;

  return {
    answers,

    /**
     * Limits a change of a conversation to the messages that the member knows. Until it is stored, another tab may have
     * stored newer ones.
     */
    limit({ name, args, ...question }: Question): Question {
      if (name !== 'markRead' && name !== 'deleteConversation') return { ...question, name, args };
      const conversation = args as Parameters<ChatQueries[typeof name]>[1];
      const ids = JSON.stringify(findOf(conversation).map(({ id }) => id));
      return { ...question, name, args: { ...conversation, ids } };
    },
  };
};
