import { RedPacketInfo } from '../../domain/chat/RedPacketInfo';
import { type JsonMap, parseJson } from '../../domain/json/parseJson';
import { eventBus } from '../../store/eventBus';
import { RefreshRedPacketEvent } from '../../store/events/ChatEvents';
import { chatHistory } from './chatHistory';

/** Puts a packet's changes into its message and updates open conversations. Returns the changed packet. */
export const changePacket = async (uuid: string, packet: RedPacketInfo, changes: JsonMap) => {
  const message = await chatHistory.changeContent(uuid, changes).catch(() => undefined);
  // Packets can also be opened on a device that stores no messages.
  const messageContent = message?.messageContent ?? JSON.stringify({ ...packet, ...changes });
  const changed = RedPacketInfo.fromJson(parseJson(messageContent));
  eventBus.post(new RefreshRedPacketEvent(uuid, changed, messageContent));
  return changed;
};
