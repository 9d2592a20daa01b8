/*
 * Keeps the red packets and leads each from its order to its archive record. Sending checks the
 * order, moves the sender's stake into a new pot and splits the total; opening hands out the next
 * share by the rules of the packet's game. A packet ends when its last share is taken or when
 * settle finds it expired. Both ways lead through #finish, which lets the game pay out, returns
 * the rest of the pot and announces the end.
 */
import { RedPacketConfig } from '../../../src/domain/chat/RedPacketConfig';
import { createRandom } from '../../lottery/random';
import { Refusal } from '../../protocol/Refusal';
import type { Packets } from '../../records/Packets';
import type { Clock } from '../../state/Clock';
import type { Ledger } from '../../state/Ledger';
import { decimal } from '../../state/money';
import type { Settings } from '../../state/settings';
import type { Member } from '../Members';
import type { Messages, Place } from '../Messages';
import { Pot } from './Pot';
import { packetGames } from './packetGames';
import { findExpireTime, findGrab, type PacketKind, type RedPacket } from './RedPacket';
import { splitMoney } from './splitMoney';
import { writeRecord } from './writeRecord';

/** A red packet as ordered by its sender. */
export interface PacketOrder {
  readonly kind: PacketKind;
  readonly place: Place;
  readonly sender: Member;
  readonly total: number;
  readonly quantity: number;
  readonly remark?: string;
  readonly thunderNum?: number;
  readonly expireTimeSecond?: number;
}

/**
 * The middle part of the limit keys, as in minNormalMoney and maxCattleMoney.
 */
const names = { normal: 'Normal', cattle: 'Cattle', thunder: 'Thunder' } as const;

/** The number of shares in a thunder packet. */
export const thunderQuantity = 7;

type Range = readonly [fewest: number, most: number];

/**
 * Both bounds are inclusive. Equal bounds for thunder allow exactly seven shares.
 */
const findQuantities = (config: RedPacketConfig): Readonly<Record<PacketKind, Range>> => ({
  normal: [1, config.maxNormalQuantity],
  cattle: [config.minCattleQuantity, config.maxCattleQuantity],
  thunder: [thunderQuantity, thunderQuantity],
});

export class RedPackets {
  readonly #all: RedPacket[] = [];

  constructor(
    private readonly clock: Clock,
    private readonly ledger: Ledger,
    private readonly settings: Settings,
    private readonly messages: Messages,
    /** The archive of finished packets. */
    private readonly records: Packets,
  ) {}

  get all(): readonly RedPacket[] {
    return this.#all;
  }

  /** Returns a packet that the member has taken part in or can see in a conversation. */
  findFor(member: Member, id: string): RedPacket {
    const packet = this.#all.find((candidate) => String(candidate.id) === id);
    // Someone who has opened the packet still finds it after leaving the conversation.
    if (!packet || !(packet.place.members.includes(member) || findGrab(packet, member)))
      throw new Refusal('packet_unknown', '此红包不存在');
    return packet;
  }

  send(order: PacketOrder): RedPacket {
    const { kind, place, sender, total, quantity } = order;
    const config = RedPacketConfig.fromJson(this.settings.TRANSFER_MONEY_RED_PACKET_CONFIG ?? {});
    this.#checkOrder(order, config);
    // Packets aren't removed from the list, so its length gives a new id each time: 700001, 700002
    // and so on.
    const id = 700_001 + this.#all.length;
    const pot = new Pot(this.ledger);
    // Charged before the packet is listed, so a sender who can't pay leaves no packet behind. For
    // cattle the stake is three times the total: 30,000 for a total of 10,000.
    pot.take(sender, packetGames[kind].countStake(total), '发红包');
    const packet: RedPacket = {
      id,
      kind,
      place,
      sender,
      total,
      shares: splitMoney(total, quantity, createRandom(`packet ${id}`)),
      remark: order.remark || '恭喜发财，大吉大利',
      ...(order.thunderNum !== undefined && { thunderNum: order.thunderNum }),
      bonus: config.thunderSettlementBonus,
      createdTime: this.clock.now(),
      expireTimeSecond: order.expireTimeSecond ?? 300,
      pot,
      grabs: [],
      results: new Map(),
      isOver: false,
    };
    this.#all.push(packet);
    return packet;
  }

  /** Opens a packet and returns the member's share, or 0 if nothing is left. A repeated call returns the same share. */
  open(packet: RedPacket, member: Member): number {
    // Comes before the other checks, so a member can still look up their share after the packet
    // has expired or ended.
    const earlier = findGrab(packet, member);
    if (earlier) return earlier.money;
    const { kind, place, sender, shares, grabs } = packet;
    if (!place.members.includes(member)) throw new Refusal('packet_unknown', '您不能领取此红包');
    if (member === sender && (kind === 'thunder' || place.relationType === 'friend'))
      throw new Refusal('packet_own', '不能领取自己的红包');
    if (findExpireTime(packet) <= this.clock.now())
      throw new Refusal('packet_expired', '该红包已超过领取时间');
    // Shares go out in order: with two grabs so far, the next member gets shares[2]. Past the end
    // this is undefined.
    const share = shares[grabs.length];
    if (packet.isOver || share === undefined) return 0;
    // The game may refuse a member who can't cover the risk. The grab is recorded afterwards, so a
    // refusal uses up no share.
    packetGames[kind].open(packet, member, share);
    grabs.push({ member, money: share, time: this.clock.now() });
    this.messages.announce({
      place,
      from: member,
      messageType: 'receiveRedPacket',
      messageContent: `${member.nickName}领取了${sender.nickName}的红包`,
    });
    if (this.#isFull(packet)) this.#finish(packet);
    return share;
  }

  /** Ends expired packets. */
  settle() {
    const now = this.clock.now();
    // The same comparison as in open: from the moment a packet can't be opened any more, it can be
    // settled.
    for (const packet of this.#all)
      if (!packet.isOver && findExpireTime(packet) <= now) this.#finish(packet);
  }

  /** In a cattle packet, one hand is reserved for the sender. */
  #isFull(packet: RedPacket) {
    const { kind, grabs, shares, sender } = packet;
    // With three shares, two players fill a cattle packet: 2 + 1 = 3. The third share is left for
    // the sender as the bank. Once the sender has opened the packet, no share is held back.
    const isHandKept = kind === 'cattle' && !findGrab(packet, sender);
    return grabs.length + (isHandKept ? 1 : 0) === shares.length;
  }

  #finish(packet: RedPacket) {
    const { kind, place, sender, pot } = packet;
    packet.isOver = true;
    // Must run before the refund below, because cattle winnings are paid from the same pot. The
    // record follows both, so it is written from the final grabs and results.
    packetGames[kind].finish(packet, this.clock.now());
    pot.give(sender, pot.held, '红包退回');
    this.records.add(writeRecord(packet));
    this.messages.announce({
      place,
      from: sender,
      messageType: 'redPacketGameOver',
      messageContent: String(packet.id),
    });
  }

  #checkOrder({ kind, place, total, quantity, thunderNum }: PacketOrder, config: RedPacketConfig) {
    const name = names[kind];
    // A group's own limits can only narrow the general ones: the higher minimum and the lower
    // maximum count. With minimums of 1,000 and 5,000, the lowest total is 5,000.
    const own = place.relationType === 'group' ? place.limits : {};
    const lowest = Math.max(config[`min${name}Money`].cent, own[`min${name}Money`] ?? 0);
    const highest = Math.min(config[`max${name}Money`].cent, own[`max${name}Money`] ?? Infinity);
    if (total < lowest || total > highest)
      throw new Refusal(
        'invalid_parameter',
        `红包金额须在${decimal(lowest)}元至${decimal(highest)}元之间`,
      );
    if (place.relationType === 'friend' && (kind !== 'normal' || quantity !== 1))
      throw new Refusal('invalid_parameter', '只能给好友发一个普通红包');
    const [fewest, most] = findQuantities(config)[kind];
    // The last condition leaves at least 10 for each share, the smallest amount that splitMoney
    // gives out. Seven shares need a total of 70 or more.
    if (quantity < fewest || quantity > most || total < quantity * 10)
      throw new Refusal('invalid_parameter', `红包个数须在${fewest}个至${most}个之间`);
    // A thunder packet must have a number, and the other kinds must not.
    if ((kind === 'thunder') !== (thunderNum !== undefined))
      throw new Refusal('invalid_parameter', '雷数只能是0－9的数字');
  }
}
