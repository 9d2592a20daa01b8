import { tabTexts } from '../../device/tabTexts';
import { eventBus } from '../../store/eventBus';
import { FriendMessageEvent, GroupMessageEvent } from '../../store/events/ChatEvents';
import { renewBalance } from '../account/balance';

const textKey = 'runningPackets';

/** The packets whose end can still change the member's balance. They survive a reload. */
const running = new Set(tabTexts.find(textKey)?.split(','));

const keepRunning = () => tabTexts.keep(textKey, [...running].join());

const listen = ({ message }: FriendMessageEvent | GroupMessageEvent) => {
  const { messageType, messageContent = '' } = message;
  if (messageType !== 'redPacketGameOver' || !running.delete(messageContent)) return;
  keepRunning();
  renewBalance();
};
eventBus.listen(FriendMessageEvent, listen);
eventBus.listen(GroupMessageEvent, listen);

/**
 * Renews the balance when a packet that the member has sent or opened ends: its game is settled, or the rest is
 * refunded.
 */
export const awaitPacketEnd = (packetId: string) => {
  running.add(packetId);
  keepRunning();
};
