import { eventBus } from '../../store/eventBus';
import { FriendMessageEvent, GroupMessageEvent } from '../../store/events/ChatEvents';
import { renewBalance } from '../account/balance';

/** Packets that can still change the user's balance when they end. */
const running = new Set<string>();

const listen = ({ message }: FriendMessageEvent | GroupMessageEvent) => {
  const { messageType, messageContent = '' } = message;
  if (messageType === 'redPacketGameOver' && running.delete(messageContent)) renewBalance();
};
eventBus.listen(FriendMessageEvent, listen);
eventBus.listen(GroupMessageEvent, listen);

/**
 * Renews the balance when a packet ends that the user has sent or opened: its game is settled, or the rest goes back.
 */
export const awaitPacketEnd = (packetId: string) => void running.add(packetId);
