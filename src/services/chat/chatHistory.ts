import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import type { FoundMessage, UsedPhrase } from '../../device/chatDatabase/chatQueries';
import { SqfliteHelper } from '../../device/chatDatabase/SqfliteHelper';
import { debugLog } from '../../device/debugLog';
import { ChatMessage } from '../../domain/chat/ChatMessage';
import type { Conversation, RelationType } from '../../domain/chat/Conversation';
import { parseJson } from '../../domain/json/parseJson';
import { asMap, readText } from '../../domain/json/read';
import { eventBus } from '../../store/eventBus';
import { DeleteHistoryMessageEvent } from '../../store/events/ChatEvents';
import { store } from '../../store/store';
import { ChatUtils } from './ChatUtils';
import { takeUnreadCount } from './takeUnreadCount';

const PAGE_SIZE = 100;

const getOwner = () => store.getState().authInfo?.id ?? '';

/** What the columns say of a message holds over its text. */
const readMessage = (
  { content, isRead, isSendOk, isRevoke }: FoundMessage,
  relationType: RelationType,
): ChatMessage => ({ ...ChatMessage.fromText(content, relationType), isRead, isSendOk, isRevoke });

const readMessages = (rows: readonly FoundMessage[], relationType: RelationType) =>
  rows.flatMap((row) => {
    try {
      return [readMessage(row, relationType)];
    } catch {
      debugLog('a stored message could not be read');
      return [];
    }
  });

/**
 * The messages that the device keeps for the member who is logged in. What changes them brings the store's unread count
 * up to date.
 */
export const chatHistory = {
  /**
   * The newest messages, or those before the oldest that the page holds; newest first. Some of the newest can come twice.
   */
  async findMessages({ relationType, relationId }: Conversation, oldest?: ChatMessage) {
    const unstored = oldest
      ? []
      : ChatUtils.listUnstored(getOwner(), { relationType, relationId }).map((row) => ({
          ...row,
          isRevoke: 0,
        }));
    const rows = await SqfliteHelper.getDatabase().ask('findMessages', {
      owner: getOwner(),
      relationType,
      relationId,
      before: oldest?.timeline ?? Number.MAX_SAFE_INTEGER,
      beforeId: oldest?.uuid ?? '',
      limit: PAGE_SIZE,
    });
    return {
      messages: readMessages([...unstored, ...rows], relationType),
      isEnd: rows.length < PAGE_SIZE,
    };
  },

  async findMessage(uuid: string): Promise<ChatMessage | undefined> {
    await ChatUtils.waitForStorage();
    const row = await SqfliteHelper.getDatabase().ask('findMessage', {
      owner: getOwner(),
      id: uuid,
    });
    return row && readMessage(row, row.relationType);
  },

  /**
   * Changes what a stored message carries, such as the packet in it, and gives the whole message as it is then. The
   * server's copy stays as it was.
   */
  async changeContent(uuid: string, change: (messageContent: string) => string) {
    await ChatUtils.waitForStorage();
    const key = { owner: getOwner(), id: uuid };
    const { ask } = SqfliteHelper.getDatabase();
    const row = await ask('findMessage', key);
    if (!row) return undefined;
    const whole = asMap(parseJson(row.content));
    const messageContent = change(readText(whole, 'messageContent') ?? '');
    const content = JSON.stringify({ ...whole, messageContent });
    await ask('changeContent', { ...key, content });
    return readMessage({ ...row, content }, row.relationType);
  },

  /** Every conversation with its last message, in no order. */
  findConversations: () =>
    SqfliteHelper.getDatabase().ask('findConversations', {
      owner: getOwner(),
      chatId: store.getState().chatUserInfo?.id ?? '',
    }),

  async markRead({ relationType, relationId }: Conversation) {
    await ChatUtils.waitForStorage();
    const args = { owner: getOwner(), relationType, relationId };
    await takeUnreadCount(args.owner, SqfliteHelper.getDatabase().ask('markRead', args));
  },

  /** Only this device forgets them. Open lists hear of it. */
  async deleteMessages(uuids: readonly string[]) {
    const args = { owner: getOwner(), ids: JSON.stringify(uuids) };
    await ChatUtils.waitForStorage();
    await takeUnreadCount(args.owner, SqfliteHelper.getDatabase().ask('deleteMessages', args));
    eventBus.post(new DeleteHistoryMessageEvent(uuids));
  },

  async deleteConversation({ relationType, relationId }: Conversation) {
    const args = { owner: getOwner(), relationType, relationId };
    await ChatUtils.waitForStorage();
    await takeUnreadCount(args.owner, SqfliteHelper.getDatabase().ask('deleteConversation', args));
  },

  /** The emoji or phrases that were used on this device, the last one first. */
  findUsedPhrases: (type: UsedPhrase['type']) =>
    SqfliteHelper.getDatabase().ask('findUsedPhrases', { type }),

  saveUsedPhrase: (value: string, type: UsedPhrase['type']) =>
    SqfliteHelper.getDatabase().ask('saveUsedPhrase', {
      id: bytesToHex(md5(utf8ToBytes(value))),
      value,
      type,
      timeline: Date.now(),
    }),
};
