import type { RelationType } from './Conversation';
import type { RedPacketInfo } from './RedPacketInfo';

interface Reader {
  /** The account's id. */
  readonly uid: string | undefined;
  readonly relationType: RelationType;
}

/** Whether a reader can still get a share. The sender can't of what is for a friend, nor of his own thunder. */
export const canOpenPacket = (packet: RedPacketInfo, reader: Reader, now: number): boolean => {
  const { settlementState, isReceived, expireTime, packetType, uid } = packet;
  const isOver = settlementState?.code !== 0 || expireTime <= now;
  const isForOthers = reader.relationType === 'friend' || packetType?.code === 30;
  return !isOver && !isReceived && !(isForOthers && uid === reader.uid);
};
