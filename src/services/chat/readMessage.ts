import type { FoundMessage } from '../../device/chatDatabase/chatQueries';
import { ChatMessage } from '../../domain/chat/ChatMessage';
import type { RelationType } from '../../domain/chat/Conversation';

/** Reads a stored message. Column values override its JSON text. */
export const readMessage = (
  { content, messageContent, isRead, isSendOk, isRevoke }: FoundMessage,
  relationType: RelationType,
): ChatMessage => ({
  ...ChatMessage.fromText(content, relationType),
  ...(messageContent !== null && { messageContent }),
  isRead,
  isSendOk,
  isRevoke,
});
