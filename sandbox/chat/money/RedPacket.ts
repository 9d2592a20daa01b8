import type { JsonMap } from '../../../src/domain/json/parseJson';
import { money } from '../../state/money';
import type { Member } from '../Members';
import type { Place } from '../Messages';
import type { Pot } from './Pot';

export const packetTypes = {
  normal: { code: 10, descrip: '普通红包' },
  cattle: { code: 20, descrip: '牛牛红包' },
  thunder: { code: 30, descrip: '扫雷红包' },
} as const;
export type PacketKind = keyof typeof packetTypes;

export const isPacketKind = (text: string): text is PacketKind => text in packetTypes;

/** A share that a member has received. */
export interface Grab {
  readonly member: Member;
  readonly money: number;
  readonly time: number;
}

export interface RedPacket {
  readonly id: number;
  readonly kind: PacketKind;
  readonly place: Place;
  readonly sender: Member;
  readonly total: number;
  /** The shares in the order of opening. */
  readonly shares: readonly number[];
  readonly remark: string;
  readonly thunderNum?: number;
  /** How many times the packet's amount a member pays for hitting the thunder number. */
  readonly bonus: number;
  readonly createdTime: number;
  readonly expireTimeSecond: number;
  readonly pot: Pot;
  readonly grabs: Grab[];
  /** Each player's result in the game beside the shares. Losses are negative. */
  readonly results: Map<Member, number>;
  isOver: boolean;
}

export const findExpireTime = ({ createdTime, expireTimeSecond }: RedPacket) =>
  createdTime + expireTimeSecond * 1000;

export const findGrab = ({ grabs }: RedPacket, member: Member) =>
  grabs.find((grab) => grab.member === member);

const describeState = ({ isOver }: RedPacket) =>
  isOver ? { code: 1, descrip: '已领完' } : { code: 0, descrip: '领取中' };

/** The reader's share, and whether the packet can still be opened. */
export const describeReceipt = (packet: RedPacket, reader: Member): JsonMap => {
  const grab = findGrab(packet, reader);
  return {
    isReceived: grab !== undefined,
    ...(grab && { userReceivedMoney: money(grab.money) }),
    settlementState: describeState(packet),
  };
};

/** The packet as everyone may see it. */
export const describePacket = (packet: RedPacket): JsonMap => ({
  id: packet.id,
  uid: packet.sender.account.id,
  packetType: packetTypes[packet.kind],
  quantity: packet.shares.length,
  totalMoney: money(packet.total),
  createdTime: packet.createdTime,
  expireTime: findExpireTime(packet),
  expireTimeSecond: packet.expireTimeSecond,
  remark: packet.remark,
  ...(packet.thunderNum !== undefined && { thunderNum: packet.thunderNum }),
  isReceived: false,
  settlementState: describeState(packet),
});
