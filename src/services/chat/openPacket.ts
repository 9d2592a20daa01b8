import { debugLog } from '../../device/debugLog';
import { findPacketKind } from '../../domain/chat/findPacketKind';
import type { RedPacketInfo } from '../../domain/chat/RedPacketInfo';
import type { Money } from '../../domain/money/Money';
import { RedPacketApi } from '../../server/apis/RedPacketApi';
import type { Outcome } from '../payments/Outcome';
import { pay } from '../payments/pay';
import { awaitPacketEnd } from './awaitPacketEnd';
import { changePacket } from './changePacket';
import { getChatLogin } from './chatLogin';

/** Loads the present state of a packet into its message. Returns the updated packet. */
export const renewPacket = async (uuid: string, packet: RedPacketInfo) => {
  const login = getChatLogin();
  const changes = await RedPacketApi.checkReceiveState(packet.id);
  // The next member may have the same message, but not this member's share.
  return login === getChatLogin() ? changePacket(uuid, packet, changes) : packet;
};

const settle = async (change: Promise<unknown>) => {
  try {
    await change;
  } catch {
    debugLog('the message of an opened packet could not be updated');
  }
};

/** Takes a share of a packet, which is 0 if others were faster. */
export const openPacket = async (uuid: string, packet: RedPacketInfo): Promise<Outcome<Money>> => {
  awaitPacketEnd(packet.id);
  const outcome = await pay({
    kind: `packet ${packet.id}`,
    name: '领取红包',
    readMessage: ({ money }) => (money.cent > 0 ? '' : findPacketKind(packet).nothingLeft),
    async send() {
      const { record: money, json } = await RedPacketApi.receiveRedPacket(packet.id);
      return { money, receipt: { isReceived: true, userReceivedMoney: json } };
    },
  });
  if (outcome.kind !== 'placed') {
    // The packet may be over, or the member may have received the share despite the lost answer.
    if (outcome.kind !== 'loggedOut') settle(renewPacket(uuid, packet));
    return outcome;
  }
  const { money, receipt } = outcome.value;
  await settle(money.cent > 0 ? changePacket(uuid, packet, receipt) : renewPacket(uuid, packet));
  return { ...outcome, value: money };
};
