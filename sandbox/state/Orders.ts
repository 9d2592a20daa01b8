import type { Prize } from '../betting/judge';
import type { Bet } from '../betting/listBets';
import type { Rule } from '../betting/Rule';
import { findAnimal } from '../lottery/zodiac';
import { Refusal } from '../protocol/Refusal';
import type { Account } from './Accounts';
import type { Draw, Draws } from './Draws';
import type { Ledger } from './Ledger';

/** A checked bet order. Money is in thousandths of a 元. */
export interface Wager {
  readonly draw: Draw;
  readonly playMode: string;
  readonly subPlayModeCode: string;
  readonly content: string;
  /** The selection by row name. */
  readonly rows: Readonly<Record<string, string>>;
  readonly rule: Rule;
  readonly bets: readonly Bet[];
  /** The odds of each bet after the rebate, followed by those of a second prize. */
  readonly odds: readonly number[];
  readonly eachMoney: number;
  readonly returnRatio: number;
}

export type OrderState = 'waiting' | 'won' | 'lost' | 'returned' | 'cancelled';

/** What ends a plan early: a win or a cancelled draw. */
type Stops = Readonly<Record<'won' | 'calledOff', boolean>>;

/** Orders for several draws, paid in advance. If the plan ends early, the rest is returned. */
export interface Plan {
  readonly id: number;
  readonly stops: Stops;
  readonly orders: Order[];
  stoppedBy: keyof Stops | undefined;
}

export interface Order extends Wager {
  readonly plan: Plan | undefined;
  readonly id: number;
  readonly account: Account;
  readonly createdTime: number;
  readonly totalMoney: number;
  state: OrderState;
  openCode: string;
  winningMoney: number;
  returnMoney: number;
}

const payPrize = (prize: Prize | boolean, odds: number, secondOdds: number): number => {
  if (prize === 'back') return 1;
  if (prize === 'second') return secondOdds;
  return prize ? odds : 0;
};

/** The orders from before the sandbox started, oldest first. */
interface PastOrders {
  readonly orders: readonly Order[];
  readonly plans: readonly Plan[];
}

export class Orders {
  readonly #all: Order[] = [];
  readonly #plans: Plan[] = [];

  constructor(
    private readonly draws: Draws,
    private readonly ledger: Ledger,
    private readonly firstId = 800_001,
    private readonly findPast = (_account: Account): PastOrders => ({ orders: [], plans: [] }),
  ) {}

  /** Places all orders or none. The balance must cover their sum. */
  place(account: Account, wagers: readonly Wager[], now: number, plan?: Plan) {
    const orders = wagers.map(
      (wager, index): Order => ({
        ...wager,
        plan,
        id: this.firstId + this.#all.length + index,
        account,
        createdTime: now,
        totalMoney: wager.eachMoney * wager.bets.length,
        state: 'waiting',
        openCode: '',
        winningMoney: 0,
        returnMoney: 0,
      }),
    );
    const total = orders.reduce((sum, order) => sum + order.totalMoney, 0);
    if (total > account.balance) throw new Refusal('error_not_enough_balance', '余额不足');
    for (const order of orders) {
      this.ledger.change(account, -order.totalMoney, 'BETTING', '投注扣款', order.id);
      this.#all.push(order);
      plan?.orders.push(order);
    }
  }

  placePlan(account: Account, wagers: readonly Wager[], now: number, stops: Stops) {
    const id = this.firstId + 100_000 + this.#plans.length;
    const plan: Plan = { id, stops, orders: [], stoppedBy: undefined };
    this.place(account, wagers, now, plan);
    this.#plans.push(plan);
  }

  /** Newest first. */
  listPlans(account: Account): readonly Plan[] {
    this.settle();
    const plans = this.#plans.filter((plan) => plan.orders[0]?.account === account);
    return [...this.findPast(account).plans, ...plans].reverse();
  }

  /** Newest first. Orders whose draws have a result are settled. */
  list(account: Account): readonly Order[] {
    return [...this.listNew(account), ...this.findPast(account).orders.toReversed()];
  }

  /** Orders since the sandbox started. */
  listNew(account: Account): readonly Order[] {
    this.settle();
    return this.#all.filter((order) => order.account === account).reverse();
  }

  find(account: Account, id: string): Order {
    const order = this.list(account).find((candidate) => String(candidate.id) === id);
    if (!order) throw new Refusal('invalid_parameter', '订单不存在');
    return order;
  }

  cancel(order: Order, now: number) {
    if (order.state !== 'waiting' || now >= order.draw.betStopTime)
      throw new Refusal('order_closed', '该注单已无法撤消');
    this.#giveBack(order);
  }

  #giveBack(order: Order) {
    order.state = 'cancelled';
    this.ledger.change(order.account, order.totalMoney, 'BETTING', '撤单返款', order.id);
  }

  /** Ends the order's plan if `cause` is one of its stop conditions, and returns the rest of the money. */
  #stopPlan({ plan }: Order, cause: keyof Stops) {
    const left = plan?.orders.filter(({ state }) => state === 'waiting') ?? [];
    if (!plan?.stops[cause] || left.length === 0) return;
    plan.stoppedBy = cause;
    for (const order of left) this.#giveBack(order);
  }

  /** Settles the orders of finished draws and returns those of cancelled ones. */
  settle() {
    for (const order of this.#all) {
      if (order.state !== 'waiting') continue;
      const balls = this.draws.findOpenCode(order.draw);
      if (balls) this.#settle(order, balls);
      else if (this.draws.isCalledOff(order.draw)) {
        this.#giveBack(order);
        this.#stopPlan(order, 'calledOff');
      }
    }
  }

  #settle(order: Order, balls: readonly string[]) {
    const { bets, odds, rule, eachMoney, totalMoney, returnRatio, draw } = order;
    const result = { balls, animalOf: (ball: string) => findAnimal(ball, draw.openTime) };
    const secondOdds = odds[bets.length] ?? 0;
    const prizes = bets.map((bet) => rule[1](bet, result));
    const factor = prizes.reduce<number>(
      (sum, prize, index) => sum + Math.round(payPrize(prize, odds[index] ?? 0, secondOdds) * 1000),
      0,
    );
    order.openCode = balls.join(',');
    order.winningMoney = Math.floor((eachMoney * factor) / 1000);
    order.returnMoney = Math.floor((totalMoney * returnRatio) / 100);
    order.state = prizes.every((prize) => prize === 'back')
      ? 'returned'
      : order.winningMoney > 0
        ? 'won'
        : 'lost';
    if (order.winningMoney)
      this.ledger.change(order.account, order.winningMoney, 'BETTING', '派彩', order.id);
    if (order.returnMoney)
      this.ledger.change(order.account, order.returnMoney, 'BETTING', '返现', order.id);
    if (order.state === 'won') this.#stopPlan(order, 'won');
  }
}
