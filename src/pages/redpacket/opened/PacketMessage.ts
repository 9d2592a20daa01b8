import type { RelationType } from '../../../domain/chat/Conversation';
import type { RedPacketInfo } from '../../../domain/chat/RedPacketInfo';

/** A red packet as a message shows it, and who has sent that. */
export interface PacketMessage {
  readonly uuid: string;
  readonly packet: RedPacketInfo;
  readonly relationType: RelationType;
  readonly avatar: string;
  /** Empty where the conversation names nobody. */
  readonly nickName: string;
}
