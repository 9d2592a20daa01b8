import { serverNow } from '../../../device/serverClock';
import type { RelationType } from '../../../domain/chat/Conversation';
import { canOpenPacket } from '../../../domain/chat/canOpenPacket';
import { isRefusal } from '../../../server/OapError';
import { renewPacket } from '../../../services/chat/openPacket';
import type { ShowRedPacketModalEvent } from '../../../store/events/ChatEvents';
import { store } from '../../../store/store';
import { showToast } from '../../../ui/dialog/showToast';
import { offerPacket } from './offerPacket';
import { openResult } from './openResult';

const lost = '您的网络好像不给力,请稍后再试';

/** Returns the packet's present state. One that was opened and has expired no longer changes. */
const findPacket = async ({ uuid, packetInfo }: ShowRedPacketModalEvent) =>
  packetInfo.isReceived && packetInfo.expireTime <= serverNow()
    ? packetInfo
    : renewPacket(uuid, packetInfo);

/** Checks a tapped packet. Returns a function that offers to open it or shows its result. */
export const checkPacket = async (event: ShowRedPacketModalEvent, relationType: RelationType) => {
  const { uuid, avatar, nickName, isOpened } = event;
  try {
    const packet = await findPacket(event);
    const reader = { uid: store.getState().chatUserInfo?.uid, relationType };
    const canOpen = !isOpened && canOpenPacket(packet, reader, serverNow());
    const show = canOpen ? offerPacket : openResult;
    return () => show({ uuid, packet, relationType, avatar, nickName });
  } catch (error) {
    return () => showToast(isRefusal(error) ? error.message : lost);
  }
};
