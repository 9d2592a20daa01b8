import { compareHands, findLastDigit, nameHand } from '../chat/money/packetGames';
import { splitMoney } from '../chat/money/splitMoney';
import { createRandom } from '../lottery/random';
import type { Clock } from '../state/Clock';
import { listPastTimes } from './listPastTimes';

/** Money is in thousandths of a 元. */
export interface Share {
  readonly name: string;
  readonly money: number;
  readonly time: number;
  /** The receiver's result in the game. A loss went to the sender. */
  readonly result: number;
  /** The text about the result, such as "中雷". */
  readonly mark?: string;
}

export interface Packet {
  readonly id: number;
  readonly kind: 'thunder' | 'cattle' | 'normal';
  readonly sender: string;
  readonly total: number;
  readonly quantity: number;
  readonly thunderNum: number;
  readonly remark: string;
  readonly time: number;
  readonly shares: readonly Share[];
}

const members = ['linxia', 'shenyu', 'zhouning', '听雨的人', '小满', '远山'];
const remarks = ['恭喜发财，大吉大利', '周末愉快', '手气不错'];

const play = (
  { kind, total, quantity, thunderNum }: Pick<Packet, 'kind' | 'total' | 'quantity' | 'thunderNum'>,
  money: number,
  bankMoney: number,
): Pick<Share, 'result' | 'mark'> => {
  if (kind === 'thunder' && findLastDigit(money) === thunderNum)
    return { result: -1.5 * total, mark: '中雷' };
  if (kind !== 'cattle') return { result: 0 };
  const stake = total / (quantity - 1);
  return { result: stake * compareHands(money, bankMoney), mark: nameHand(money) };
};

const makePacket = (random: () => number, time: number, id: number): Packet => {
  const first = Math.floor(random() * members.length);
  const players = [...members.slice(first), ...members.slice(0, first)];
  const kind = (['thunder', 'cattle', 'normal'] as const)[id % 3] ?? 'normal';
  const packet = {
    id,
    kind,
    sender: players[0] ?? '',
    total: 1000 * (5 + Math.floor(random() * 16)),
    quantity: 5,
    thunderNum: Math.floor(random() * 10),
    remark: remarks[Math.floor(id / 3) % remarks.length] ?? '',
    time,
  };
  const amounts = splitMoney(packet.total, packet.quantity, random);
  // In cattle packets the sender has the first share as the bank. Sometimes the last share isn't taken.
  const takers = kind === 'cattle' ? players : players.slice(1);
  const taken = amounts.slice(0, kind !== 'cattle' && random() < 0.3 ? 4 : 5);
  const shares = taken.map((money, index) => {
    const played = play(packet, money, amounts[0] ?? 0);
    const name = takers[index] ?? '';
    return {
      ...played,
      name,
      money,
      time: time + 1000 * (index + 1),
      result: name === packet.sender ? 0 : played.result,
    };
  });
  return { ...packet, shares };
};

/** All finished red packets. */
export class Packets {
  #all: Packet[] | undefined;

  constructor(private readonly clock: Clock) {}

  /** Newest first. Past packets are invented at the first request. */
  list(): readonly Packet[] {
    this.#all ??= this.#makePast();
    return this.#all;
  }

  /** Adds a packet that has just ended. */
  add(packet: Packet) {
    this.#all = [packet, ...this.list()];
  }

  #makePast() {
    const random = createRandom('red packets');
    return listPastTimes(random, this.clock.now() - 60_000).map((time, index, { length }) =>
      makePacket(random, time, 600_000 + length - index),
    );
  }
}
