import { bytesToHex } from '@noble/hashes/utils.js';
import { serverNow } from '../../device/serverClock';
import { FriendMessage, GroupMessage } from '../../domain/chat/ChatMessage';
import type { ChatUserInfo } from '../../domain/chat/ChatUserInfo';
import type { Conversation } from '../../domain/chat/Conversation';
import { eventBus } from '../../store/eventBus';
import {
  FriendMessageEvent,
  GroupMessageEvent,
  SendMessageEvent,
} from '../../store/events/ChatEvents';
import { store } from '../../store/store';
import { ChatUtils } from './ChatUtils';
import { sendCommand } from './sendCommand';

/** A version 4 UUID without its dashes; `crypto.randomUUID` needs a secured address. */
const createUuid = () => {
  const [...bytes] = crypto.getRandomValues(new Uint8Array(16));
  const marked = bytes.map((byte, place) => {
    if (place === 6) return (byte % 16) + 0x40;
    return place === 8 ? (byte % 64) + 0x80 : byte;
  });
  return bytesToHex(Uint8Array.from(marked));
};

interface Sent {
  readonly uuid: string;
  readonly messageType: string;
  readonly messageContent: string;
}

const sendToFriend = (relationId: string, sent: Sent, { id }: ChatUserInfo) => {
  const { uuid, messageType, messageContent } = sent;
  const json = {
    messageType,
    friendId: relationId,
    timeline: serverNow(),
    from: id,
    to: relationId,
    uuid,
    messageContent,
  };
  const message = FriendMessage.fromJson(json);
  eventBus.post(new FriendMessageEvent(message));
  ChatUtils.saveMessageEventToDB(
    { relationType: 'friend', relationId },
    message,
    JSON.stringify(json),
  );
  return sendCommand('friendMessage', { relationId, ...sent });
};

const sendToGroup = (
  groupId: string,
  sent: Sent,
  atChatIds: readonly string[] | null,
  { id, nickName, vipLevelNum, avatar }: ChatUserInfo,
) => {
  const { uuid, messageType, messageContent } = sent;
  const json = {
    messageType,
    fromNickName: nickName ?? null,
    fromVipLevelNum: vipLevelNum,
    groupId,
    timeline: serverNow(),
    from: id,
    uuid,
    fromAvatar: avatar ?? null,
    messageContent,
    atChatIds,
  };
  const message = GroupMessage.fromJson(json);
  eventBus.post(new GroupMessageEvent(message));
  ChatUtils.saveMessageEventToDB(
    { relationType: 'group', relationId: groupId },
    message,
    JSON.stringify(json),
  );
  return sendCommand('groupMessage', { groupId, ...sent, atChatIds });
};

/**
 * Sends into a conversation. The message shows and is stored at once; its tick turns green when the server's copy comes.
 * False when it didn't go out: it then keeps its grey tick and isn't sent again.
 */
export const sendMessage = (
  conversation: Conversation,
  content: string,
  messageType: string,
  atChatIds: readonly string[] | null = null,
): boolean => {
  const { relationType, relationId } = conversation;
  const { chatUserInfo } = store.getState();
  const messageContent = content.trim();
  if (!messageContent || !chatUserInfo) return false;
  const sent = { uuid: createUuid(), messageType, messageContent };
  const hasGoneOut =
    relationType === 'friend'
      ? sendToFriend(relationId, sent, chatUserInfo)
      : sendToGroup(relationId, sent, atChatIds, chatUserInfo);
  eventBus.post(new SendMessageEvent(conversation));
  return hasGoneOut;
};
