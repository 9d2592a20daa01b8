import type { ChatGroupInfo } from '../../../domain/chat/ChatGroupInfo';
import type { GroupMessage } from '../../../domain/chat/ChatMessage';
import { ChatUserInfo } from '../../../domain/chat/ChatUserInfo';
import { shortenName } from '../../../domain/chat/shortenName';

export interface Sender {
  readonly avatar: string | undefined;
  /** In a conversation with a friend, only the user's own name is needed, for red packets. */
  readonly name?: string | undefined;
  readonly vipLevelNum?: number;
  /** The sender's role in the group. */
  readonly role?: '[群主]' | '[管理员]' | undefined;
}

/**
 * Describes the sender of a group message. The user's own names for friends come first, then the sender's latest
 * name.
 */
export const describeSender = (
  last: GroupMessage,
  friend: ChatUserInfo | undefined,
  group: ChatGroupInfo | undefined,
): Sender => {
  const from = last.from ?? '';
  const name = (friend ? ChatUserInfo.getDtailName(friend) : last.fromNickName) ?? '';
  const isAdmin = group?.adminUsers.includes(from);
  return {
    avatar: friend ? friend.avatar : last.fromAvatar,
    name: shortenName(name),
    vipLevelNum: friend ? friend.vipLevelNum : last.fromVipLevelNum,
    role: group?.ownerId === from ? '[群主]' : isAdmin ? '[管理员]' : undefined,
  };
};
