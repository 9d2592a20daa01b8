import { useState } from 'react';
import type { FoundConversation } from '../../../device/chatDatabase/chatQueries';
import { ChatUserInfo } from '../../../domain/chat/ChatUserInfo';
import { conversations } from '../../../services/chat/conversations';
import { useParties } from '../../../ui/chat/useParties';
import { useIsSeen } from '../../../ui/page/Kept';
import { useShared } from '../../../ui/useShared';

export interface ListedConversation extends FoundConversation {
  readonly name: string;
  readonly avatar: string | undefined;
}

/** Returns the conversations with present friends and groups, the latest first, or undefined until both are known. */
export const useConversations = (): readonly ListedConversation[] | undefined => {
  const { value, error } = useShared(conversations);
  // A covered list needn't render again for each message in the conversation above it.
  const isSeen = useIsSeen();
  const [shown, setShown] = useState(value);
  if (isSeen && shown !== value) setShown(value);
  const { friends, groups, isKnown } = useParties();
  // A device without a history has no conversations.
  const found = shown ?? (error === undefined ? undefined : []);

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
