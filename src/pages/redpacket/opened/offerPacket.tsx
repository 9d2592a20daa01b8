import { errorMessage } from '../../../server/OapError';
import { openPacket } from '../../../services/chat/openPacket';
import { askInDialog } from '../../../ui/dialog/askInDialog';
import { showToast } from '../../../ui/dialog/showToast';
import { openResult } from './openResult';
import type { PacketMessage } from './PacketMessage';
import { findPacketKind } from './packetKinds';
import { ReceiveRedPacketDialog } from './ReceiveRedPacketDialog';

const take = async ({ uuid, packet }: PacketMessage) => {
  try {
    const money = await openPacket(uuid, packet.id);
    if (money.cent <= 0) showToast(findPacketKind(packet).nothingLeft);
  } catch (error) {
    showToast(errorMessage(error), 'long');
  }
};

/** Lets the member open a red packet. The result shows at once, and again when the share has come. */
export const offerPacket = async (message: PacketMessage) => {
  const isWanted = await askInDialog<boolean>(
    (answer) => <ReceiveRedPacketDialog message={message} onOpen={() => answer(true)} />,
    { label: '红包' },
  );
  if (!isWanted) return;
  take(message);
  openResult(message);
};
