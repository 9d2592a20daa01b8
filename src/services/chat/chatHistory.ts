import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import type { FoundMessage, UsedPhrase } from '../../device/chatDatabase/chatQueries';
import { SqfliteHelper } from '../../device/chatDatabase/SqfliteHelper';
import { debugLog } from '../../device/debugLog';
import { serverNow } from '../../device/serverClock';
import type { ChatMessage } from '../../domain/chat/ChatMessage';
import type { Conversation, RelationType } from '../../domain/chat/Conversation';
import type { JsonMap } from '../../domain/json/parseJson';
import { eventBus } from '../../store/eventBus';
import { DeleteHistoryMessageEvent } from '../../store/events/ChatEvents';
import './announceChanges';
import { getChatOwner } from './chatLogin';
import { describePresent } from './conversations';
import { readMessage } from './readMessage';
import { unstoredMessages } from './unstoredMessages';

/** Enough for the highest screen. A conversation renders the whole page before it opens. */
const PAGE_SIZE = 20;

const readMessages = (rows: readonly FoundMessage[], relationType: RelationType) =>
  rows.flatMap((row) => {
    try {
      return [readMessage(row, relationType)];
    } catch {
      debugLog('a stored message could not be read');
      return [];
    }
  });

export interface MessagePage {
  /** The newest first. */
  readonly messages: readonly ChatMessage[];
  /** Whether the conversation has no older ones. */
  readonly isEnd: boolean;
}

/** The current member's messages on this device. Open pages hear of each change by an event. */
export const chatHistory = {
  /** Finds the newest messages, or those before the oldest one that the page holds. */
  async findMessages(
    { relationType, relationId }: Conversation,
    oldest?: ChatMessage,
  ): Promise<MessagePage> {
    const rows = await SqfliteHelper.getDatabase().ask('findMessages', {
      owner: getChatOwner(),
      relationType,
      relationId,
      before: oldest?.timeline ?? Number.MAX_SAFE_INTEGER,
      beforeId: oldest?.uuid ?? '',
      limit: PAGE_SIZE,
    });
    return { messages: readMessages(rows, relationType), isEnd: rows.length < PAGE_SIZE };
  },

  /**
   * Changes what a stored message carries, such as a red packet. Returns the message, or undefined if the device doesn't
   * have it. The database keeps changes apart from the server's text, because that may arrive again.
   */
  async changeContent(uuid: string, changes: JsonMap): Promise<ChatMessage | undefined> {
    const row = await SqfliteHelper.getDatabase().ask('changeContent', {
      owner: getChatOwner(),
      id: uuid,
      changes: JSON.stringify(changes),
    });
    return row && readMessage(row, row.relationType);
  },

  markRead: (conversation: Conversation) =>
    SqfliteHelper.getDatabase().ask('markRead', describePresent(conversation)),

  /** Deletes messages from this device only. */
  async deleteMessages(ids: readonly string[]) {
    try {
      await SqfliteHelper.getDatabase().ask('deleteMessages', { owner: getChatOwner(), ids });
    } catch (error) {
      if (!unstoredMessages.includeAll(ids)) throw error;
      eventBus.post(new DeleteHistoryMessageEvent(ids));
    }
  },

  /** Finds the emoji or phrases that were used on this device, the latest first. */
  findUsedPhrases: (type: UsedPhrase['type']) =>
    SqfliteHelper.getDatabase().ask('findUsedPhrases', { type }),

  saveUsedPhrase: (value: string, type: UsedPhrase['type']) =>
    SqfliteHelper.getDatabase().ask('saveUsedPhrase', {
      id: bytesToHex(md5(utf8ToBytes(value))),
      value,
      type,
      timeline: serverNow(),
    }),
};
