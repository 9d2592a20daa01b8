import { ChatUserInfo } from '../../../domain/chat/ChatUserInfo';
import type { Conversation } from '../../../domain/chat/Conversation';
import type { AppState } from '../../../store/AppState';

/** Returns the present name of a conversation, or undefined if the friend or group is gone. */
export const selectTitle = (
  { chatMyFriends, chatMyGroups }: AppState,
  { relationType, relationId }: Conversation,
): string | undefined => {
  if (relationType === 'group') return chatMyGroups[relationId]?.name;
  const friend = chatMyFriends[relationId];
  return friend && ChatUserInfo.getDtailName(friend);
};
