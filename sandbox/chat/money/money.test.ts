/*
 * Tests packets and transfers together on a real State, judging them by the balances and pots they
 * leave. The first test plays thousands of random acts and checks after each that the sum of
 * balances and pots is unchanged and that none is negative. The others follow one packet of each
 * kind, or one transfer, and compare balances with amounts worked out by hand. Time passes only
 * through advance, which also settles what has expired.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { createRandom } from '../../lottery/random';
import { Refusal } from '../../protocol/Refusal';
import { State } from '../../state/State';
import type { Member } from '../Members';
import type { Place } from '../Messages';
import { type PacketOrder, thunderQuantity } from './RedPackets';

// Fake timers stop Date as well, so the real duration of a run can't expire a packet.
beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const start = () => {
  const state = new State();
  const { accounts, chat } = state;
  // Members without an account are registered first. The cast is needed because map returns a
  // plain array, not a tuple of three.
  const [linxia, shenyu, zhouning] = ['linxia', 'shenyu', 'zhouning'].map((name) =>
    chat.members.of(accounts.find(name) ?? accounts.register(name, '')),
  ) as [Member, Member, Member];
  const [party] = chat.groups.list(shenyu);
  if (!party) throw new Error('there is no group');
  // Moving the clock alone ends nothing. Expired packets and transfers are closed by settle.
  const advance = (seconds: number) => {
    state.clock.offset += seconds * 1000;
    chat.settle();
  };
  return { state, chat, party, linxia, shenyu, zhouning, advance };
};

it.each(['first', 'second', 'third', 'fourth'])(
  'neither creates nor loses money, whatever members do: run %s',
  (seed) => {
    const { state, chat, party, linxia, shenyu, zhouning, advance } = start();
    const random = createRandom(`money ${seed}`);
    // An empty list would give undefined in spite of the cast.
    const pick = <T>(list: readonly T[]) => list[Math.floor(random() * list.length)] as T;
    const members = [linxia, shenyu, zhouning];
    const places: readonly Place[] = [party, ...chat.friends.list(linxia)];
    // One member is nearly broke, so that some can't cover their risk.
    state.ledger.change(zhouning.account, -9_900_000, 'OTHER', '');

    // Gives receive and sendBack a transfer to pick from the first step on.
    chat.transfers.send(linxia, shenyu, 10_000);
    // Ended packets and transfers stay in the sum, since a received transfer keeps its fee in the
    // pot.
    const listPots = () => [...chat.packets.all, ...chat.transfers.all].map(({ pot }) => pot.held);
    const countAll = () =>
      [...state.accounts.all.map(({ balance }) => balance), ...listPots()].reduce((a, b) => a + b);
    const total = countAll();
    const balances = () => members.map(({ account }) => account.balance);

    const done: Record<string, number> = {};
    const acts: Readonly<Record<string, () => unknown>> = {
      // Totals run from 0 to 249,990 in steps of 10. Kind, place, quantity and thunder number are
      // drawn independently, so many orders break a rule and test the refusals.
      send: () =>
        chat.packets.send({
          kind: pick(['normal', 'cattle', 'thunder']),
          place: pick(places),
          sender: pick(members),
          total: Math.floor(random() * 25_000) * 10,
          quantity: pick([1, 2, 3, thunderQuantity]),
          ...(random() < 0.4 && { thunderNum: Math.floor(random() * 10) }),
        }),
      // Only the latest four, because older packets have mostly ended.
      open: () => chat.packets.open(pick(chat.packets.all.slice(-4)), pick(members)),
      transfer: () =>
        chat.transfers.send(pick(members), pick(members), Math.floor(random() * 700_000) * 10),
      receive: () => chat.transfers.receive(pick(chat.transfers.all.slice(-4)), pick(members)),
      sendBack: () => chat.transfers.sendBack(pick(chat.transfers.all.slice(-4)), pick(members)),
      // One wait in ten lasts an hour, long enough to return waiting transfers. The short ones let
      // packets live through several acts.
      wait: () => advance(random() < 0.1 ? 3600 : 20),
    };
    for (let step = 0; step < 3000; step += 1) {
      // The list has ten entries and five of them are open, so packets fill up as well as expire.
      const name = pick(['open', 'open', 'open', 'open', ...Object.keys(acts)]);
      const before = balances();
      try {
        acts[name]?.();
        done[name] = (done[name] ?? 0) + 1;
      } catch (error) {
        // Other errors, such as a pot asked for more than it holds, must fail the test.
        if (!(error instanceof Refusal)) throw error;
        // A refused act must not have moved money before it threw.
        expect(balances()).toEqual(before);
        done.refused = (done.refused ?? 0) + 1;
      }
      expect(countAll()).toBe(total);
      expect(Math.min(...balances(), ...listPots())).toBeGreaterThanOrEqual(0);
    }
    // Guards against a run that proves little because an act was almost always refused. An act
    // that never succeeded is undefined here and fails too.
    for (const name of [...Object.keys(acts), 'refused']) expect(done[name]).toBeGreaterThan(10);
    expect(new Set(chat.packets.all.map(({ kind }) => kind)).size).toBe(3);

    // A day is longer than any time limit used here, so nothing may stay open.
    advance(86_400);
    expect(chat.packets.all.every(({ pot }) => pot.held === 0)).toBe(true);
    // A received transfer must hold exactly its fee. Any other must be returned with an empty pot,
    // so one still waiting fails.
    for (const { pot, state: end, fee } of chat.transfers.all)
      expect([end, pot.held]).toEqual(end === 'received' ? [end, fee] : ['returned', 0]);
  },
);

describe('a red packet', () => {
  const play = (order: Partial<PacketOrder> & Pick<PacketOrder, 'kind' | 'quantity'>) => {
    const world = start();
    const { chat, party, shenyu } = world;
    // Read before sending, so later comparisons include the sender's stake.
    const balance = shenyu.account.balance;
    const packet = chat.packets.send({ place: party, sender: shenyu, total: 10_000, ...order });
    return { ...world, packet, balance };
  };

  it('gives each member one share, ends with the last and returns the unclaimed rest', () => {
    const { chat, packet, balance, linxia, shenyu, zhouning, advance } = play({
      kind: 'normal',
      quantity: 4,
    });
    const share = chat.packets.open(packet, linxia);
    expect(chat.packets.open(packet, linxia)).toBe(share);
    expect(linxia.account.balance).toBe(10_000_000 + share);
    const own = chat.packets.open(packet, shenyu);
    advance(packet.expireTimeSecond);
    // The sender paid 10,000 and got back their own share and the unclaimed rest, so only the
    // other member's share is gone.
    expect(shenyu.account.balance).toBe(balance - share);
    expect(own).toBeGreaterThan(0);
    // The packet is also over by now, but open tests the time first and throws instead of
    // returning 0.
    expect(() => chat.packets.open(packet, zhouning)).toThrow('超过领取时间');
  });

  it('with a thunder number charges members who hit it, and rejects those who could not pay', () => {
    for (let thunderNum = 0; thunderNum < 10; thunderNum += 1) {
      const { chat, packet, balance, linxia, shenyu, zhouning, state } = play({
        kind: 'thunder',
        quantity: thunderQuantity,
        thunderNum,
      });
      // Leaves one less than the penalty of 15,000, which is 1.5 times the total. The balance is
      // checked before the share is paid, so the share can't make up the difference.
      state.ledger.change(zhouning.account, -(zhouning.account.balance - 14_999), 'OTHER', '');
      expect(() => chat.packets.open(packet, zhouning)).toThrow('余额不足');
      expect(() => chat.packets.open(packet, shenyu)).toThrow('自己的红包');
      const share = chat.packets.open(packet, linxia);
      // Finds the last digit from the text, independently of the game's own arithmetic: a share of
      // 1,230 becomes '123' and hits the number 3.
      const penalty = String(share / 10).endsWith(String(thunderNum)) ? 15_000 : 0;
      expect(linxia.account.balance).toBe(10_000_000 + share - penalty);
      // Six shares are still unopened, so nothing has been refunded yet.
      expect(shenyu.account.balance).toBe(balance - 10_000 + penalty);
    }
  });

  it('of the cattle kind compares hands with the bank, and pays only the difference', () => {
    const { packet, balance, chat, linxia, shenyu, zhouning } = play({
      kind: 'cattle',
      quantity: 3,
    });
    const hands = [linxia, zhouning].map((member) => chat.packets.open(packet, member));
    // Two hands end a packet of three shares, as the last is kept for the bank.
    expect(packet.isOver).toBe(true);
    // A share of 3,470 gives 347 and so 7 points; a last digit of 0 counts as 10.
    const points = (share = 0) => (share / 10) % 10 || 10;
    const odds = (share = 0) => (points(share) === 10 ? 3 : points(share) > 6 ? 2 : 1);
    // The sender hasn't opened the packet, so the bank gets the share after the two players'
    // hands.
    const bank = packet.shares[2];
    // Each stake is 10,000 / 2 = 5,000. With 8 points against 6 a player wins 5,000 × 2 = 10,000;
    // with 6 against 6 the bank wins, and the player loses 5,000.
    const won = hands.map((hand) =>
      points(hand) > points(bank) ? 5000 * odds(hand) : -5000 * odds(bank),
    );
    expect([linxia, zhouning].map(({ account }) => account.balance)).toEqual(
      won.map((change) => 10_000_000 + change),
    );
    expect(shenyu.account.balance).toBe(balance - won.reduce((a, b) => a + b));
  });
});

// The rows cover a plain percentage, a fee cut to the maximum, and one that rounds to nothing.
it.each([
  [20_000, 200],
  [10_000_000, 50_000],
  [150, 0],
])('charges a fee for a transfer of %i: %i, which is returned with the money', (amount, fee) => {
  const { chat, state, linxia, zhouning, advance } = start();
  // Without this, the largest amount plus its fee would exceed the starting balance of 10,000,000.
  state.ledger.change(linxia.account, 10_000_000, 'OTHER', '');
  const transfer = chat.transfers.send(linxia, zhouning, amount);
  expect(linxia.account.balance).toBe(20_000_000 - amount - fee);
  // One second short of the hour, so the next advance tests the exact limit.
  advance(3599);
  expect(transfer.state).toBe('waiting');
  advance(1);
  expect(transfer.state).toBe('returned');
  expect(linxia.account.balance).toBe(20_000_000);
  expect(() => chat.transfers.receive(transfer, zhouning)).toThrow('已退还');
});
