import type { RelationType } from '../../../domain/chat/Conversation';
import type { RedPacketInfo } from '../../../domain/chat/RedPacketInfo';

/** A red packet of a message, and its sender. */
export interface PacketMessage {
  readonly uuid: string;
  readonly packet: RedPacketInfo;
  readonly relationType: RelationType;
  readonly avatar: string;
  /** Empty if the conversation shows no names. */
  readonly nickName: string;
}
