import type { Conversation } from '../../../domain/chat/Conversation';
import type { AppState } from '../../../store/AppState';

/**
 * Returns why the user can't write in a conversation, or undefined. Muting everybody spares admins, but each can be
 * muted alone.
 */
export const selectMuteText = (
  { chatMyFriends, chatMyGroups, chatUserInfo }: AppState,
  { relationType, relationId }: Conversation,
): string | undefined => {
  if (relationType === 'friend') return chatMyFriends[relationId] ? undefined : '好友不存在';
  const group = chatMyGroups[relationId];
  if (!group) return '禁言中';
  if (!chatUserInfo) return undefined;
  if (group.disabledMessageUsers.includes(chatUserInfo.id)) return '禁言中';
  const isMuted = group.disabledMessage && !group.adminUsers.includes(chatUserInfo.id);
  return isMuted ? '全体禁言' : undefined;
};
