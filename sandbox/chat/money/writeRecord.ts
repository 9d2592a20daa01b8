/*
 * Flattens a packet into plain values for the archive: members become account names, and each grab
 * gets its result and, where there is one, its mark.
 */
import type { Packet } from '../../records/Packets';
import { findMarks } from './packetGames';
import type { RedPacket } from './RedPacket';

/** The archived form of a finished packet. */
export const writeRecord = (packet: RedPacket): Packet => ({
  id: packet.id,
  kind: packet.kind,
  sender: packet.sender.account.name,
  total: packet.total,
  quantity: packet.shares.length,
  thunderNum: packet.thunderNum ?? 0,
  remark: packet.remark,
  time: packet.createdTime,
  shares: packet.grabs.map((grab) => {
    const { cattleString, hitThunderString } = findMarks(packet, grab);
    const mark = cattleString ?? hitThunderString;
    // The sender's own grab is archived with result 0 even if the results map holds another value,
    // as is a grab without an entry.
    const isSender = grab.member === packet.sender;
    return {
      name: grab.member.account.name,
      money: grab.money,
      time: grab.time,
      result: isSender ? 0 : (packet.results.get(grab.member) ?? 0),
      ...(mark && { mark }),
    };
  }),
});
