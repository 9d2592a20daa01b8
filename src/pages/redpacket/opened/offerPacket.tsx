/*
 * Asks whether to open the packet, then starts the opening and shows the result without waiting
 * for it. A dismissed dialog ends the flow before anything is sent.
 */
import { openPacket } from '../../../services/chat/openPacket';
import { askInDialog } from '../../../ui/dialog/askInDialog';
import { showToast } from '../../../ui/dialog/showToast';
import { showFailure } from '../../../ui/payment/showFailure';
import { openResult } from './openResult';
import type { PacketMessage } from './PacketMessage';
import { ReceiveRedPacketDialog } from './ReceiveRedPacketDialog';

/**
 * Reports only what the result dialog can't show: an outcome other than placed, or a placed one
 * whose money isn't above zero, with its message.
 */
const take = async ({ uuid, packet }: PacketMessage) => {
  const outcome = await openPacket(uuid, packet);
  if (outcome.kind !== 'placed') showFailure(outcome, 'toast');
  else if (outcome.value.cent <= 0) showToast(outcome.message);
};

/** Offers to open a red packet. Shows the result at once, and updates it when the share arrives. */
export const offerPacket = async (message: PacketMessage) => {
  const isWanted = await askInDialog<boolean>(
    (answer) => <ReceiveRedPacketDialog message={message} onOpen={() => answer(true)} />,
    { label: '红包' },
  );
  if (!isWanted) return;
  take(message);
  openResult(message);
};
