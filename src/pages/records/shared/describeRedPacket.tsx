/*
 * Turns a red packet record into the texts of a list row, with the member's role set in a tone of
 * its own beside a one-line summary of the packet.
 */
import type { RedPacketRecord } from '../../../domain/chat/RedPacketRecord';
import type { RecordTexts } from '../../../ui/rows/RecordRow';
import { Toned } from '../../../ui/rows/Toned';

export const nameRole = ({ isSender }: RedPacketRecord) => (isSender ? '发包' : '领包');

/**
 * 50 yuan in 7 shares with thunder number 3 reads "50元-7包-雷号3". Just undefined leaves the number
 * out, so 0 is still shown.
 */
const writePacket = ({ totalMoney, quantity, thunderNum }: RedPacketRecord) =>
  `${totalMoney}元-${quantity}包${thunderNum === undefined ? '' : `-雷号${thunderNum}`}`;

/** Describes a part in a red packet, without its outcome. */
export const describeRedPacket = (packet: RedPacketRecord): RecordTexts => ({
  caption: `红包编号：${packet.id}`,
  time: packet.receiveTime,
  name: packet.remark,
  detail: (
    <>
      (<Toned text={nameRole(packet)} tone="out" />) {writePacket(packet)}
    </>
  ),
});
