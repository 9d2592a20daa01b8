import type { RelationType } from './Conversation';
import type { RedPacketInfo } from './RedPacketInfo';

interface Reader {
  /** The account's id. */
  readonly uid: string | undefined;
  readonly relationType: RelationType;
}

/**
 * Whether the reader can still open the packet. Senders can't open a packet for a friend or their own thunder packet.
 */
export const canOpenPacket = (packet: RedPacketInfo, reader: Reader, now: number): boolean => {
  const { settlementState, isReceived, expireTime, packetType, uid } = packet;
  const isOver = settlementState?.code !== 0 || expireTime <= now;
  const isForOthers = reader.relationType === 'friend' || packetType?.code === 30;
  return !isOver && !isReceived && !(isForOthers && uid === reader.uid);
};
