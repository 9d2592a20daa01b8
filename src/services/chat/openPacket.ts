import { debugLog } from '../../device/debugLog';
import { RedPacketApi } from '../../server/apis/RedPacketApi';
import { renewBalanceAfter } from '../account/balance';
import { awaitPacketEnd } from './awaitPacketEnd';
import { changePacket } from './changePacket';

/** Writes what the server says of a packet into its message, and gives the packet as it is then. */
export const renewPacket = async (uuid: string, packetId: string) => {
  const { changes } = await RedPacketApi.checkReceiveState(packetId);
  return changePacket(uuid, changes);
};

const settle = async (change: Promise<unknown>) => {
  try {
    await change;
  } catch {
    debugLog('the message of an opened packet could not be renewed');
  }
};

/** Takes a share of a packet and gives how much it is; 0 when others were faster. */
export const openPacket = async (uuid: string, packetId: string) => {
  awaitPacketEnd(packetId);
  try {
    const answer = await renewBalanceAfter(RedPacketApi.receiveRedPacket(packetId));
    const { record: money, json } = answer;
    const receipt = { isReceived: true, userReceivedMoney: json };
    await settle(money.cent > 0 ? changePacket(uuid, receipt) : renewPacket(uuid, packetId));
    return money;
  } catch (error) {
    // It may be over, or the share is there although the answer was lost.
    settle(renewPacket(uuid, packetId));
    throw error;
  }
};
