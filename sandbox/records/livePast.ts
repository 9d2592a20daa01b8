/*
 * Invents a member's history by running the sandbox's own clock, draws, ledgers and orders through
 * past time. A list of timed events is sorted and played in order, while the private clock is
 * moved to each one. Bets, savings and gifts all work on one copy of the account, so the resulting
 * orders and ledger lines agree with each other. The order of the steps matters, because the
 * random numbers, the clock and the balances are shared.
 */
import { readSelection } from '../betting/readSelection';
import { createRandom } from '../lottery/random';
import type { Account } from '../state/Accounts';
import { Clock } from '../state/Clock';
import { Draws } from '../state/Draws';
import { startOfDay } from '../state/dates';
import { Ledger, type LedgerLine } from '../state/Ledger';
import { type Order, Orders, type Plan, type Wager } from '../state/Orders';
import { listPastTimes } from './listPastTimes';

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;

/** The members' favourite bets. All of these lotteries draw at least every five minutes. */
const favourites = [
  [1033, '和值-和值', 'hz_hz', '大'],
  [1033, '和值-和值', 'hz_hz', '小,双'],
  [1029, '定位胆-定位胆', 'dwd_dwd', '||||0,1,2,3,4'],
  [1027, '定位胆-定位胆', 'dwd_dwd', '3,8||5||'],
  [1042, '两面-大小单双', 'lm_dxds', '大|||||||||'],
  [1046, '两面-大小单双', 'lm_dxds', '单||||'],
  [1046, '两面-大小单双', 'lm_dxds', '||小||'],
  [1023, '混合-混合', 'hh_hh', '大,单'],
] as const;

/** A member's history from before the sandbox started, each list oldest first. */
export interface Past {
  readonly orders: readonly Order[];
  readonly plans: readonly Plan[];
  readonly ledger: readonly LedgerLine[];
  readonly savings: readonly LedgerLine[];
}

/** Simulates a member's last hundred days, by the same rules as the present. */
export const livePast = (account: Account, now: number): Past => {
  // Seeded with the member's name. Times and bets draw from this one sequence, so an added or
  // removed call changes what follows it.
  const random = createRandom(account.name);
  const pick = <T>(list: readonly T[]) => list[Math.floor(random() * list.length)] as T;
  const clock = new Clock();
  const draws = new Draws(clock);
  const ledger = new Ledger(clock, 'balance', 1);
  const savings = new Ledger(clock, 'savings', 1);
  const orders = new Orders(draws, ledger, account.id * 100);
  // A copy that starts empty, so the simulation leaves the account's own balances alone.
  const member = { ...account, balance: 0, savings: 0 };

  // The clock is shared by the draws and both ledgers, so this moves them all.
  const moveTo = (time: number) => {
    clock.offset = time - Date.now();
  };
  const today = startOfDay(now);
  // All draws have ended by then.
  const end = now - 30 * MINUTE;

  const selections = favourites.map(([lotteryId, playMode, subPlayModeCode, content]) => {
    const lottery = draws.findLottery(lotteryId);
    return {
      lottery,
      ...readSelection(lottery, { playMode, subPlayModeCode, content, returnRatio: 0 }, today),
    };
  });

  // Bets on the draws after the current one, then lives through them until they are settled.
  const bet = () => {
    const { lottery, ...selection } = pick(selections);
    const eachMoney = 1000 * pick([1, 2, 5, 10]);
    // About one bet in ten is a plan of 3 to 7 draws in a row.
    const count = random() < 0.1 ? 3 + Math.floor(random() * 5) : 1;
    const wagers: Wager[] = [];
    for (let draw = draws.findCurrent(lottery); wagers.length < count; ) {
      draw = draws.findNext(draw);
      wagers.push({ ...selection, draw, eachMoney });
    }
    if (count > 1) orders.placePlan(member, wagers, clock.now(), { won: true, calledOff: false });
    else orders.place(member, wagers, clock.now());
    // A single order is cancelled before the clock moves on to its draw.
    const [order] = orders.listNew(member);
    if (order && count === 1 && random() < 0.08) orders.cancel(order, clock.now());
    // Settles ten seconds after each opening, one draw after the other.
    for (const { draw } of wagers) {
      moveTo(draw.openTime + MINUTE / 6);
      orders.settle();
    }
  };

  const signIn = () => ledger.change(member, 500, 'CASH_GIFT', '每日签到');
  const save = () => {
    ledger.change(member, -2_000_000, 'OTHER', '转入余额宝');
    savings.change(member, 2_000_000, 'YEB_TRANSFER_IN', '余额转入');
  };
  const earn = () => savings.change(member, 190, 'YEB_PROFIT', '每日收益');
  const takeBack = () => {
    // Read first, because the next change empties the savings; it includes the profit earned at
    // noon.
    const amount = member.savings;
    savings.change(member, -amount, 'YEB_TRANSFER_OUT', '转出到余额');
    ledger.change(member, amount, 'OTHER', '余额宝转出');
  };
  /** The given hour, `day` days ago. */
  const at = (day: number, hour: number) => today - day * DAY + hour * 60 * MINUTE;

  // The opening balance comes a hundred days ago, ahead of the bets that spend it. Sign-ins fall
  // on days 1, 6, 11 and so on up to 96.
  const events: (readonly [time: number, live: () => void])[] = [
    [at(100, 0), () => ledger.change(member, 10_000_000, 'OTHER', '往期余额')],
    ...listPastTimes(random, end).map((time) => [time, bet] as const),
    ...[1, 2, 3, 4, 5, 6].flatMap((day) => [
      [at(day, 8), save] as const,
      [at(day, 12), earn] as const,
      [at(day, 20), takeBack] as const,
    ]),
    ...Array.from({ length: 20 }, (_, week) => [at(5 * week + 1, 9), signIn] as const),
  ];
  // The loop below never moves the clock back, so it must start before the first event.
  moveTo(at(101, 0));
  for (const [time, live] of events.sort(([one], [other]) => one - other)) {
    // The draws of the previous event may have taken longer.
    moveTo(Math.max(time, clock.now()));
    // Drops events that a long plan has pushed past the end.
    if (clock.now() <= end) live();
  }
  return {
    orders: orders.listNew(member).toReversed(),
    plans: orders.listPlans(member).toReversed(),
    ledger: ledger.list(member).toReversed(),
    savings: savings.list(member).toReversed(),
  };
};
