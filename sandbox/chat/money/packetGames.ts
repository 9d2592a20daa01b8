import { Refusal } from '../../protocol/Refusal';
import type { Member } from '../Members';
import { findGrab, type Grab, type PacketKind, type RedPacket } from './RedPacket';

/** The game of one kind of red packet. The rest of the pot returns to the sender at the end. */
interface PacketGame {
  /** The amount that the sender pays for a packet of this total. */
  readonly countStake: (total: number) => number;
  /** Pays out a share. Rejects members who couldn't cover their possible loss. */
  readonly open: (packet: RedPacket, member: Member, share: number) => void;
  readonly finish: (packet: RedPacket, now: number) => void;
}

/** The last digit of an amount with two decimals. */
export const findLastDigit = (amount: number) => Math.floor(amount / 10) % 10;

const giveShare = ({ pot }: RedPacket, member: Member, share: number) =>
  pot.give(member, share, '领取红包');

const addResult = ({ results }: RedPacket, member: Member, change: number) =>
  results.set(member, (results.get(member) ?? 0) + change);

const checkBalance = ({ account }: Member, needed: number) => {
  if (account.balance < needed)
    throw new Refusal('error_not_enough_balance', '余额不足，不能领取此红包');
};

const isThunderHit = ({ kind, thunderNum }: RedPacket, share: number) =>
  kind === 'thunder' && findLastDigit(share) === thunderNum;

/** A hand's points are its last digit. 0 is the best and counts as 10. */
const findPoints = (share: number) => findLastDigit(share) || 10;

export const nameHand = (share: number) => `牛${'一二三四五六七八九牛'[findPoints(share) - 1]}`;

/** How many times the stake a hand wins. */
const findOdds = (points: number) => (points === 10 ? 3 : points >= 7 ? 2 : 1);
const highestOdds = 3;

/** The stake of each player against the sender, who is the bank. */
const findCattleStake = ({ total, shares }: RedPacket) =>
  Math.floor(total / (shares.length - 1) / 10) * 10;

/** Returns the player's win or, as a negative number, the loss, in stakes. The bank wins a tie. */
export const compareHands = (player: number, bank: number) => {
  const [points, bankPoints] = [findPoints(player), findPoints(bank)];
  return points > bankPoints ? findOdds(points) : -findOdds(bankPoints);
};

/** The texts about a share's result in the game, if any. */
export const findMarks = (packet: RedPacket, { member, money }: Grab) => ({
  ...(packet.kind === 'cattle' && { cattleString: nameHand(money) }),
  ...(packet.kind === 'cattle' && member === packet.sender && { senderString: '庄家' }),
  ...(isThunderHit(packet, money) && { hitThunderString: '中雷' }),
});

export const packetGames: Readonly<Record<PacketKind, PacketGame>> = {
  normal: { countStake: (total) => total, open: giveShare, finish() {} },

  thunder: {
    countStake: (total) => total,
    open(packet, member, share) {
      const penalty = Math.round(packet.total * packet.bonus);
      checkBalance(member, penalty);
      giveShare(packet, member, share);
      if (!isThunderHit(packet, share)) return;
      packet.pot.take(member, penalty, '扫雷红包中雷赔付');
      packet.pot.give(packet.sender, penalty, '扫雷红包赢取');
      addResult(packet, member, -penalty);
      addResult(packet, packet.sender, penalty);
    },
    finish() {},
  },

  /** The shares are only hands of cards, which decide who pays whom. They aren't paid out. */
  cattle: {
    countStake: (total) => total * highestOdds,
    open(packet, member) {
      if (member !== packet.sender)
        packet.pot.take(member, findCattleStake(packet) * highestOdds, '牛牛红包预留');
    },
    finish(packet, now) {
      const { grabs, pot, sender, shares } = packet;
      const players = grabs.filter(({ member }) => member !== sender);
      if (players.length === 0) return;
      const bank = findGrab(packet, sender) ?? {
        member: sender,
        money: shares[grabs.length] ?? 0,
        time: now,
      };
      if (!grabs.includes(bank)) grabs.push(bank);
      const stake = findCattleStake(packet);
      for (const { member, money } of players) {
        const won = stake * compareHands(money, bank.money);
        pot.give(member, stake * highestOdds + won, '牛牛红包结算');
        addResult(packet, member, won);
        addResult(packet, sender, -won);
      }
    },
  },
};
