import { Refusal } from '../protocol/Refusal';
import type { Account, Accounts } from '../state/Accounts';
import type { Clock } from '../state/Clock';
import type { Ledger, LedgerLine } from '../state/Ledger';
import type { Orders } from '../state/Orders';
import { type GameBets, providers } from './GameBets';

const TEN_DAYS = 10 * 86_400_000;
/** An agent's unclaimed commission when the sandbox starts, in thousandths of a 元. */
const firstClaim = 12_500;

/** A friend's bet and the commission that it earned. */
export interface Earning {
  readonly user: Account;
  readonly time: number;
  readonly game: string;
  /** Empty for bets other than lotteries. */
  readonly expect: string;
  readonly playMode: string;
  readonly stake: number;
  readonly commission: number;
}

/** 1 % of the stake, in whole 分. */
const countCommission = (stake: number) => 10 * Math.floor(stake / 1000);

const sum = (earnings: readonly Earning[]) =>
  earnings.reduce((total, { commission }) => total + commission, 0);

/** The bets that earn commission, and who placed them. */
interface Sources {
  readonly clock: Clock;
  readonly accounts: Accounts;
  readonly orders: Orders;
  readonly gameBets: GameBets;
}

/** The commission that agents earn with the bets of their invited users. */
export class Commissions {
  readonly #start: number;
  readonly #pasts = new Map<Account, readonly LedgerLine[]>();
  readonly #claimed = new Map<Account, number>();

  constructor(private readonly sources: Sources) {
    this.#start = sources.clock.now();
  }

  listFriends(agent: Account): readonly Account[] {
    return this.sources.accounts.all.filter(({ agent: name }) => name === agent.name);
  }

  /** Newest first; with `onlyNew`, since the sandbox started. Cancelled and returned bets earn nothing. */
  listEarnings(user: Account, onlyNew = false): readonly Earning[] {
    const { orders, gameBets } = this.sources;
    const lotteries = (onlyNew ? orders.listNew(user) : orders.list(user))
      .filter(({ state }) => state === 'won' || state === 'lost')
      .map(({ createdTime, draw, playMode, totalMoney }) => ({
        time: createdTime,
        game: draw.lottery.name,
        expect: draw.expect,
        playMode,
        stake: totalMoney,
      }));
    const others = providers.flatMap((provider) =>
      gameBets
        .list(user, provider)
        .filter(({ state, time }) => state === 'settled' && (!onlyNew || time >= this.#start))
        .map(({ time, game, stake }) => ({
          time,
          game,
          expect: '',
          playMode: `${provider}游戏`,
          stake,
        })),
    );
    return [...lotteries, ...others]
      .map((bet) => ({ ...bet, user, commission: countCommission(bet.stake) }))
      .sort((one, other) => other.time - one.time);
  }

  /** The earnings from all invited users. */
  listAll(agent: Account, onlyNew = false): readonly Earning[] {
    return this.listFriends(agent)
      .flatMap((user) => this.listEarnings(user, onlyNew))
      .sort((one, other) => other.time - one.time);
  }

  countClaimable(agent: Account): number {
    const isOldAgent = this.listFriends(agent).some(({ isSeed }) => isSeed);
    const earned = (isOldAgent ? firstClaim : 0) + sum(this.listAll(agent, true));
    return earned - (this.#claimed.get(agent) ?? 0);
  }

  claim(agent: Account, ledger: Ledger): number {
    const amount = this.countClaimable(agent);
    if (amount <= 0) throw new Refusal('nothing_to_claim', '暂无可领取的礼金');
    this.#claimed.set(agent, (this.#claimed.get(agent) ?? 0) + amount);
    ledger.change(agent, amount, 'RECOMMEND_USER_CASH_GIFT', '推荐礼金');
    return amount;
  }

  /** Adds an agent's past claims to the ledger, one every ten days. `firstClaim` stays unclaimed. */
  addClaims(agent: Account, past: readonly LedgerLine[]): readonly LedgerLine[] {
    const known = this.#pasts.get(agent);
    if (known) return known;
    const earnings = this.listAll(agent).filter(({ time }) => time < this.#start);
    const claims = Array.from({ length: 11 }, (_, index): LedgerLine => {
      const time = this.#start - 1 - index * TEN_DAYS;
      const change = sum(
        earnings.filter((earning) => earning.time <= time && earning.time > time - TEN_DAYS),
      );
      return {
        id: 0,
        account: agent,
        kind: 'RECOMMEND_USER_CASH_GIFT',
        remark: '推荐礼金',
        change: change - (index === 0 ? firstClaim : 0),
        balance: 0,
        time,
        orderId: 0,
      };
    });
    let balance = 0;
    const lines = [...past, ...claims.filter(({ change }) => change > 0)]
      .sort((one, other) => one.time - other.time)
      .map((line, index) => {
        balance += line.change;
        return { ...line, id: index + 1, balance };
      });
    this.#pasts.set(agent, lines);
    return lines;
  }
}
