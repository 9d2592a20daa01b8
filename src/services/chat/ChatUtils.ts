import { SqfliteHelper } from '../../device/chatDatabase/SqfliteHelper';
import { debugLog } from '../../device/debugLog';
import { playSound } from '../../device/playSound';
import { ChatMessage } from '../../domain/chat/ChatMessage';
import type { ChatUserInfo } from '../../domain/chat/ChatUserInfo';
import { type Conversation, isSameConversation } from '../../domain/chat/Conversation';
import { store } from '../../store/store';
import type { ChatLogin } from './chatLogin';
import { renewConversations } from './conversations';
import { unstoredMessages } from './unstoredMessages';

const makesSound = ({ relationType, relationId }: Conversation, me: ChatUserInfo | undefined) => {
  if (!me?.messageVideoSet.isOpen) return false;
  const { openGroups, disableFriends } = me.messageVideoSet;
  const isGroup = relationType === 'group';
  return isGroup ? openGroups.includes(relationId) : !disableFriends.includes(relationId);
};

export const ChatUtils = {
  /**
   * Stores a message that has arrived or was just sent, with its text, and then acknowledges it to the server. A
   * message in the conversation on screen counts as read. Returns false for messages that aren't kept.
   */
  async saveMessageEventToDB(
    login: ChatLogin,
    message: ChatMessage,
    content: string,
    /** The server kept the message while the client was away. */
    isOutlineMessage = false,
  ): Promise<boolean> {
    const { chatUserInfo, chatMyGroups, currentChatWindow } = store.getState();
    const { uuid, messageType, from = '', timeline, isSendOk } = message;
    const conversation = ChatMessage.getConversation(message);
    const { relationType, relationId } = conversation;
    if (!uuid || messageType === 'info') return false;
    // Without an acknowledgement, the server keeps the message until the group is known.
    if (relationType === 'group' && !chatMyGroups[relationId]) return false;
    // With friends, this works without the member's profile, which can arrive after the first messages.
    const isOwn = relationType === 'friend' ? from !== relationId : from === chatUserInfo?.id;
    const isRead =
      isOwn ||
      isSameConversation(currentChatWindow, conversation) ||
      messageType === 'receiveRedPacket';
    const canSound = !isOwn && !isOutlineMessage && makesSound(conversation, chatUserInfo);
    // The server sends all others again.
    if (isOwn && !isOutlineMessage) unstoredMessages.keepOwn(message);
    const news = await SqfliteHelper.getDatabase().ask('saveMessage', {
      id: uuid,
      relationType,
      relationId,
      fromId: from,
      content,
      timeline,
      isRead: Number(isRead),
      isSendOk,
      atChatIds: JSON.stringify('atChatIds' in message ? message.atChatIds : []),
      owner: login.owner,
    });
    login.acknowledge(message);
    if (news && canSound) playSound();
    return true;
  },

  /** Tries again to store the member's own messages, which a full phone has refused or a reload has interrupted. */
  storeOwnMessages(login: ChatLogin) {
    for (const message of unstoredMessages.listOwn())
      ChatUtils.saveMessageEventToDB(login, message, JSON.stringify(message)).catch(() =>
        debugLog('a message of the member could not be stored'),
      );
  },

  refreshChatUnReadMessageCount: renewConversations,
};
