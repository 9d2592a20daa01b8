/*
 * Turns a chat message into one line of text: a fixed label for the listed types, otherwise the
 * message's own content, cut first and then stripped of line breaks.
 */
import { shorten } from '../text/shorten';
import type { ChatMessage } from './ChatMessage';

const descriptions: ReadonlyMap<string | undefined, string> = new Map([
  ['image', '[图片]'],
  ['gif', '[动画表情]'],
  ['shareOrder', '[注单分享]'],
  ['redPacket', '[汀语红包]'],
  ['redPacketGameOver', '[汀语红包]'],
  ['transferMoney', '[汀语转账]'],
]);

/** Summarises a message in one line, for lists of conversations. */
export const describeMessage = ({ messageType, messageContent = '' }: ChatMessage) =>
  descriptions.get(messageType) ?? shorten(messageContent, 200).replace(/[\r\n]+/g, '');
