import type { Conversation } from '../../domain/chat/Conversation';
import type { Money } from '../../domain/money/Money';
import { type NewRedPacket, RedPacketApi } from '../../server/apis/RedPacketApi';
import { awaitPacketEnd } from './awaitPacketEnd';
import { sendMoney } from './sendMoney';

/** Pays for a red packet and sends it to the conversation. */
export const sendPacket = (
  { relationType, relationId }: Conversation,
  money: Money,
  packet: Omit<NewRedPacket, 'relationType' | 'relationId' | 'totalMoney'>,
) =>
  sendMoney({
    conversation: { relationType, relationId },
    messageType: 'redPacket',
    async send() {
      const answer = await RedPacketApi.saveRedPacket({
        relationType,
        relationId,
        totalMoney: money.amount,
        ...packet,
      });
      awaitPacketEnd(answer.record.id);
      return answer;
    },
    // The banker of a cattle packet deposits more than it contains.
    cost: packet.packetType === 'cattle' ? undefined : money.cent,
  });
