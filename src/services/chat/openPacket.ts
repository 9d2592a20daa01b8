import { debugLog } from '../../device/debugLog';
import { RedPacketApi } from '../../server/apis/RedPacketApi';
import { renewBalanceAfter } from '../account/balance';
import { changePacket } from './changePacket';

/** Writes what the server says of a packet into its message, and gives the packet as it is then. */
export const renewPacket = async (uuid: string, packetId: string) => {
  const { changes } = await RedPacketApi.checkReceiveState(packetId);
  return changePacket(uuid, changes);
};

/** Takes a share of a packet and gives how much it is; 0 when others were faster. */
export const openPacket = async (uuid: string, packetId: string) => {
  const { record: money, json } = await renewBalanceAfter(RedPacketApi.receiveRedPacket(packetId));
  try {
    if (money.cent > 0) await changePacket(uuid, { isReceived: true, userReceivedMoney: json });
    else await renewPacket(uuid, packetId);
  } catch {
    debugLog('the message of an opened packet could not be renewed');
  }
  return money;
};
