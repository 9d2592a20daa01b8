import type { ChatMessage } from '../../domain/chat/ChatMessage';
import { FriendMessageEvent, GroupMessageEvent } from '../../store/events/ChatEvents';

export const createMessageEvent = (message: ChatMessage) =>
  'groupId' in message ? new GroupMessageEvent(message) : new FriendMessageEvent(message);
