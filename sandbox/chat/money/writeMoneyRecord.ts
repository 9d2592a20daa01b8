/*
 * Decides what a chat message about money says. For a packet or transfer, only the id is taken
 * from the member's content, and the text is built anew from the stored record.
 */
import { parseJson } from '../../../src/domain/json/parseJson';
import { asMap, readId } from '../../../src/domain/json/read';
import { Refusal } from '../../protocol/Refusal';
import type { Chat } from '../Chat';
import type { Member } from '../Members';
import type { Place } from '../Messages';
import { describePacket } from './RedPacket';
import { describeTransfer } from './Transfers';

/** The content of a message about money is the server's own record. Otherwise, members could forge receipts. */
export const writeMoneyRecord = (
  { packets, transfers }: Chat,
  member: Member,
  place: Place,
  messageType: string,
  messageContent: string,
): string => {
  // A function, so that content of other message types isn't parsed and needn't be JSON.
  const readRecordId = () => readId(asMap(parseJson(messageContent)), 'id');
  if (messageType === 'redPacket') {
    const packet = packets.findFor(member, readRecordId());
    // Only the sender may post the packet, and only in the conversation it was made for.
    if (packet.sender !== member || packet.place !== place)
      throw new Refusal('packet_unknown', '此红包不存在');
    return JSON.stringify(describePacket(packet));
  }
  if (messageType === 'transferMoney') {
    const transfer = transfers.find(member, readRecordId());
    // Either party may post a transfer, but only in a friend conversation that includes both.
    if (
      place.relationType !== 'friend' ||
      !place.members.includes(transfer.from) ||
      !place.members.includes(transfer.to)
    )
      throw new Refusal('transfer_unknown', '此转账不存在');
    return JSON.stringify(describeTransfer(transfer));
  }
  return messageContent;
};
