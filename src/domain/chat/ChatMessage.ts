import { type JsonMap, parseJson } from '../json/parseJson';
import { ifReadable, needed, orElse, readInteger, readList, readText } from '../json/read';
import { record } from '../json/record';
import type { Conversation, RelationType } from './Conversation';
import { readName } from './readName';

/* Fields of messages to friends and to groups. */
const shared = {
  /** Identifies the message on all devices and on the server. */
  uuid: readText,
  messageType: readText,
  messageContent: readText,
  timeline: needed(readInteger),
  /** The sender's chat id. */
  from: readText,
  isRevoke: orElse(readInteger, 0),
  /** 1 once the server has confirmed the message. */
  isSendOk: orElse(readInteger, 0),
  isRead: orElse(readInteger, 0),
};

export interface FriendMessage extends ReturnType<typeof FriendMessage.fromJson> {}
export const FriendMessage = {
  fromJson: record({
    ...shared,
    to: readText,
    /** The friend whose conversation contains the message. */
    friendId: readText,
  }),
};

/** Ignores whatever isn't a chat id. An unreadable message would arrive again and again. */
const readMentions = (map: JsonMap, key: string) =>
  (ifReadable(readList)(map, key) ?? []).filter((id) => typeof id === 'string');

export interface GroupMessage extends ReturnType<typeof GroupMessage.fromJson> {}
export const GroupMessage = {
  fromJson: record({
    ...shared,
    groupId: readText,
    fromAvatar: readText,
    fromNickName: readName,
    fromVipLevelNum: orElse(readInteger, 0),
    atChatIds: readMentions,
  }),
};

export type ChatMessage = FriendMessage | GroupMessage;
export const ChatMessage = {
  /** Reads the JSON text of a message to a friend or to a group. */
  fromText: (text: string, relationType: RelationType): ChatMessage =>
    (relationType === 'friend' ? FriendMessage : GroupMessage).fromJson(parseJson(text)),

  getConversation: (message: ChatMessage): Conversation =>
    'atChatIds' in message
      ? { relationType: 'group', relationId: message.groupId ?? '' }
      : { relationType: 'friend', relationId: message.friendId ?? '' },
};
