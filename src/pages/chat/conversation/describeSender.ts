import type { ChatGroupInfo } from '../../../domain/chat/ChatGroupInfo';
import type { GroupMessage } from '../../../domain/chat/ChatMessage';
import { ChatUserInfo } from '../../../domain/chat/ChatUserInfo';
import { shortenName } from '../../../domain/chat/shortenName';

export interface Sender {
  readonly avatar: string | undefined;
  /** In a conversation with a friend only one's own is needed, for one's red packets. */
  readonly name?: string | undefined;
  readonly vipLevelNum?: number;
  /** What the sender is in the group. */
  readonly role?: '[群主]' | '[管理员]' | undefined;
}

/** Who has written a group message: as the member knows a friend, else as the sender's last message has it. */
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
