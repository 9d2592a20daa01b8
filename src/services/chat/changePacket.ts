import { RedPacketInfo } from '../../domain/chat/RedPacketInfo';
import { type JsonMap, parseJson } from '../../domain/json/parseJson';
import { asMap } from '../../domain/json/read';
import { eventBus } from '../../store/eventBus';
import { RefreshRedPacketEvent } from '../../store/events/ChatEvents';
import { chatHistory } from './chatHistory';

/**
 * Puts a packet's changes into its message and updates open conversations. Returns the packet, or undefined if the
 * device doesn't have the message.
 */
export const changePacket = async (uuid: string, changes: JsonMap) => {
  const message = await chatHistory.changeContent(uuid, (content) =>
    JSON.stringify({ ...asMap(parseJson(content)), ...changes }),
  );
  if (!message?.messageContent) return undefined;
  const packet = RedPacketInfo.fromJson(parseJson(message.messageContent));
  eventBus.post(new RefreshRedPacketEvent(uuid, packet, message.messageContent));
  return packet;
};
