import { ChatUserInfo } from '../../../domain/chat/ChatUserInfo';
import { useAppState } from '../../../store/useAppState';
import { useByInitials } from './useByInitials';

/** The friends as every list has them: who is online first, then the others, each by the initials of the name shown. */
export const useFriends = (): readonly ChatUserInfo[] => {
  const friends = useAppState((state) => state.chatMyFriends);
  const sorted = useByInitials(Object.values(friends), ChatUserInfo.getDtailName);
  return [...sorted.filter(({ online }) => online), ...sorted.filter(({ online }) => !online)];
};
