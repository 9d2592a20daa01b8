import type { FoundConversation } from '../../../device/chatDatabase/chatQueries';
import { ChatUserInfo } from '../../../domain/chat/ChatUserInfo';
import { conversations } from '../../../services/chat/conversations';
import { useParties } from '../../../ui/chat/useParties';
import { useShared } from '../../../ui/useShared';

export interface ListedConversation extends FoundConversation {
  readonly name: string;
  readonly avatar: string | undefined;
}

/** Returns the conversations with present friends and groups, the latest first, or undefined until both are known. */
export const useConversations = (): readonly ListedConversation[] | undefined => {
  const { value, error } = useShared(conversations);
  const { friends, groups, isKnown } = useParties();
  // A device without a history has no conversations.
  const found = value ?? (error === undefined ? undefined : []);

  const findPartner = ({ relationType, relationId }: FoundConversation) => {
    if (relationType === 'group') return groups[relationId];
    const friend = friends[relationId];
    return friend && { avatar: friend.avatar, name: ChatUserInfo.getDtailName(friend) };
  };
  if (!found || !isKnown) return undefined;
  return found
    .flatMap((conversation) => {
      const partner = findPartner(conversation);
      return partner ? [{ ...conversation, name: partner.name ?? '', avatar: partner.avatar }] : [];
    })
    .sort((one, other) => other.timeline - one.timeline);
};
