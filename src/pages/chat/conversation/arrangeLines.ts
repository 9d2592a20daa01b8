import type { ChatMessage, GroupMessage } from '../../../domain/chat/ChatMessage';
import type { HeldMessages } from './heldMessages';

/** The line above the messages that have arrived since the page was opened. */
export interface NewMessagesLine {
  readonly above: string | undefined;
}
export type Line = ChatMessage | NewMessagesLine;

export const getLineKey = (line: Line) =>
  'above' in line ? `above ${line.above}` : (line.uuid ?? String(line.timeline));

/** Returns the lines to show, the oldest first, and facts that some messages contain about others. */
export const arrangeLines = (held: HeldMessages) => {
  const lines: Line[] = [];
  /** The last message of each member, which has the member's latest name. */
  const lastOf = new Map<string | undefined, GroupMessage>();
  const endedPackets: string[] = [];
  let below: ChatMessage | undefined;
  for (let place = held.length - 1; place >= 0; place -= 1) {
    const message = held[place];
    if (!message) continue;
    if (message.messageType === 'redPacketGameOver') {
      endedPackets.push(message.messageContent ?? '');
      continue;
    }
    if (below && below.isRead === 0 && message.isRead === 1) lines.push({ above: below.uuid });
    if ('groupId' in message && !lastOf.has(message.from)) lastOf.set(message.from, message);
    lines.push(message);
    below = message;
  }
  return { lines: lines.reverse(), lastOf, endedPackets };
};
