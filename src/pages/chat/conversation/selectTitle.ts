import { ChatUserInfo } from '../../../domain/chat/ChatUserInfo';
import type { Conversation } from '../../../domain/chat/Conversation';
import type { AppState } from '../../../store/AppState';

/** What a conversation is called now; nothing once the friend or group has gone. */
export const selectTitle = (
  { chatMyFriends, chatMyGroups }: AppState,
  { relationType, relationId }: Conversation,
): string | undefined => {
  if (relationType === 'group') return chatMyGroups[relationId]?.name;
  const friend = chatMyFriends[relationId];
  return friend && ChatUserInfo.getDtailName(friend);
};
