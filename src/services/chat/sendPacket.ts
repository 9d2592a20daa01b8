import type { Conversation } from '../../domain/chat/Conversation';
import type { Money } from '../../domain/money/Money';
import { type NewRedPacket, RedPacketApi } from '../../server/apis/RedPacketApi';
import { awaitPacketEnd } from './awaitPacketEnd';
import { sendMoney } from './sendMoney';

/** Pays for a red packet and puts it into the conversation. */
export const sendPacket = (
  { relationType, relationId }: Conversation,
  money: Money,
  packet: Omit<NewRedPacket, 'relationType' | 'relationId' | 'totalMoney'>,
) =>
  sendMoney({
    conversation: { relationType, relationId },
    messageType: 'redPacket',
    async pay() {
      const answer = await RedPacketApi.saveRedPacket({
        relationType,
        relationId,
        totalMoney: money.amount,
        ...packet,
      });
      awaitPacketEnd(answer.record.id);
      return answer;
    },
    // Whoever holds the bank of a cattle packet lays down more than is in it.
    cost: packet.packetType === 'cattle' ? undefined : money.cent,
  });
