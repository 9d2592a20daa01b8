import type { MessageRow } from '../../device/chatDatabase/chatQueries';
import { SqfliteHelper } from '../../device/chatDatabase/SqfliteHelper';
import { debugLog } from '../../device/debugLog';
import { playSound } from '../../device/playSound';
import type { ChatMessage } from '../../domain/chat/ChatMessage';
import type { ChatUserInfo } from '../../domain/chat/ChatUserInfo';
import { type Conversation, isSameConversation } from '../../domain/chat/Conversation';
import { RefreshChatUnReadMessageCountAction } from '../../store/slices/chatUnReadMessageCount';
import { store } from '../../store/store';
import { sendCommand } from './sendCommand';
import { takeUnreadCount } from './takeUnreadCount';

/** So few that acknowledging them doesn't hold up the screen. */
const STORED_AT_ONCE = 50;

const waiting: MessageRow[] = [];
let isStoring = false;
/** Lasts until all that has been announced is stored. */
let storing = Promise.resolve();
/**
 * The server's messages that have been stored, by account. They come again until the server hears so, and must not undo
 * what has happened to them since, such as the opening of a red packet.
 */
const stored = new Set<string>();

const getKey = ({ owner, id }: MessageRow) => `${owner} ${id}`;

const acknowledge = ({ owner, relationType, id, timeline }: MessageRow) => {
  // Another member of the same group may have logged in, whose copy the server still has to send.
  if (store.getState().authInfo?.id !== owner) return;
  const cmd = relationType === 'friend' ? 'friendMessage' : 'groupMessage';
  sendCommand('deleteOutlineMessage', { cmd, uuid: id, timeline });
};

const storeRows = async (rows: readonly MessageRow[], owner: string) => {
  try {
    const { ask } = SqfliteHelper.getDatabase();
    const missing = rows.filter((row) => !stored.has(getKey(row)));
    await takeUnreadCount(owner, ask('saveMessages', { rows: missing, owner }));
    for (const row of rows) {
      if (row.isSendOk) stored.add(getKey(row));
      acknowledge(row);
    }
  } catch {
    debugLog('messages could not be stored; the server sends them again');
  }
};

/** While some are being stored the next gather, so that a thousand kept messages take few writes. */
const storeWaiting = async () => {
  isStoring = true;
  for (let last = waiting.at(-1); last; last = waiting.at(-1)) {
    const rows = waiting.slice(0, STORED_AT_ONCE);
    await storeRows(rows, last.owner);
    waiting.splice(0, rows.length);
  }
  isStoring = false;
};

const makesSound = ({ relationType, relationId }: Conversation, me: ChatUserInfo | undefined) => {
  if (!me?.messageVideoSet.isOpen) return false;
  const { openGroups, disableFriends } = me.messageVideoSet;
  const isGroup = relationType === 'group';
  return isGroup ? openGroups.includes(relationId) : !disableFriends.includes(relationId);
};

export const ChatUtils = {
  /** What has come in a conversation and isn't in the database yet, newest first. */
  listUnstored: (owner: string, conversation: Conversation) =>
    waiting.filter((row) => row.owner === owner && isSameConversation(row, conversation)).reverse(),

  /** Lasts until a message that has been announced can be found in the database, and changed there. */
  waitForStorage: () => storing,

  /**
   * Stores a message that has arrived or was just sent, as its text has it, and then acknowledges it to the server. What
   * is said in the conversation on screen counts as read.
   */
  saveMessageEventToDB(
    conversation: Conversation,
    { uuid, messageType, from = '', timeline, isSendOk, ...message }: ChatMessage,
    content: string,
    /** The server kept the message while the client was away. */
    isOutlineMessage = false,
  ) {
    const { authInfo, chatUserInfo, chatMyGroups, currentChatWindow } = store.getState();
    const { relationType, relationId } = conversation;
    if (!uuid || !authInfo?.id || messageType === 'info') return;
    // The server keeps what belongs to a group that isn't known yet.
    if (relationType === 'group' && !chatMyGroups[relationId]) return;
    // The own profile can come later than the first messages.
    const isOwn = relationType === 'friend' ? from !== relationId : from === chatUserInfo?.id;
    if (!isOwn && !isOutlineMessage && makesSound(conversation, chatUserInfo))
      playSound('chat_message_video');
    const isRead =
      isOwn ||
      isSameConversation(currentChatWindow, conversation) ||
      messageType === 'receiveRedPacket';
    const row: MessageRow = {
      id: uuid,
      relationType,
      relationId,
      fromId: from,
      content,
      timeline,
      isRead: Number(isRead),
      isSendOk,
      atChatIds: JSON.stringify('atChatIds' in message ? message.atChatIds : []),
      owner: authInfo.id,
    };
    waiting.push(row);
    if (!isStoring) storing = storeWaiting();
  },

  /** Counts the unread messages of the member, who is known by the chat profile unless a login has only just begun. */
  async refreshChatUnReadMessageCount(owner = store.getState().chatUserInfo?.uid) {
    if (owner)
      await takeUnreadCount(owner, SqfliteHelper.getDatabase().ask('countUnread', { owner }));
    else store.dispatch(RefreshChatUnReadMessageCountAction({ count: 0 }));
  },
};
