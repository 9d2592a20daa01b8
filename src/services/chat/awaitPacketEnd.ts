import { eventBus } from '../../store/eventBus';
import { FriendMessageEvent, GroupMessageEvent } from '../../store/events/ChatEvents';
import { renewBalance } from '../account/balance';

/** The packets whose end can still change the member's balance. */
const running = new Set<string>();

const listen = ({ message }: FriendMessageEvent | GroupMessageEvent) => {
  const { messageType, messageContent = '' } = message;
  if (messageType === 'redPacketGameOver' && running.delete(messageContent)) renewBalance();
};
eventBus.listen(FriendMessageEvent, listen);
eventBus.listen(GroupMessageEvent, listen);

/**
 * Has the balance renewed when a packet that the member has sent or opened comes to its end, whatever page is open then:
 * the game is settled, and what nobody has taken goes back.
 */
export const awaitPacketEnd = (packetId: string) => void running.add(packetId);
