import type { FoundConversation } from '../../../device/chatDatabase/chatQueries';
import { ChatUserInfo } from '../../../domain/chat/ChatUserInfo';
import { conversations, renewConversations } from '../../../services/chat/conversations';
import { ChatHistoryChangeEvent, RevokeMessageEvent } from '../../../store/events/ChatEvents';
import { useEvent } from '../../../store/useEvent';
import { useParties } from '../../../ui/chat/useParties';
import { useRenewal } from '../../../ui/useRenewal';
import { useShared } from '../../../ui/useShared';

export interface ListedConversation extends FoundConversation {
  readonly name: string;
  readonly avatar: string | undefined;
}

/** The conversations with present friends and groups, the latest first. Nothing until both are known. */
export const useConversations = (): readonly ListedConversation[] | undefined => {
  const { value: found } = useShared(conversations);
  const { friends, groups, isKnown } = useParties();

  const renew = useRenewal(renewConversations);
  useEvent(ChatHistoryChangeEvent, renew);
  useEvent(RevokeMessageEvent, renew);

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
