import { Refusal } from '../protocol/Refusal';
import type { Account } from '../state/Accounts';
import type { Ledger, LedgerLine } from '../state/Ledger';
import type { State } from '../state/State';
import { providers } from './GameBets';

const TEN_DAYS = 10 * 86_400_000;
/** What waits for an agent when the sandbox begins, in thousandths of a 元 as all money here. */
const firstClaim = 12_500;

/** A friend's bet, and what it has brought the agent. */
export interface Earning {
  readonly user: Account;
  readonly time: number;
  readonly game: string;
  /** Only lotteries have draws. */
  readonly expect: string;
  readonly playMode: string;
  readonly stake: number;
  readonly commission: number;
}

/** A hundredth of the stake, in whole 分. */
const countCommission = (stake: number) => 10 * Math.floor(stake / 1000);

const sum = (earnings: readonly Earning[]) =>
  earnings.reduce((total, { commission }) => total + commission, 0);

/** What members earn with the bets of those whom they have invited. */
export class Commissions {
  readonly #start: number;
  readonly #pasts = new Map<Account, readonly LedgerLine[]>();
  readonly #claimed = new Map<Account, number>();

  constructor(private readonly state: Pick<State, 'clock' | 'accounts' | 'orders' | 'gameBets'>) {
    this.#start = state.clock.now();
  }

  listFriends(agent: Account): readonly Account[] {
    return this.state.accounts.all.filter(({ agent: name }) => name === agent.name);
  }

  /** Newest first, or only those since the sandbox began. Bets that were called off or given back bring nothing. */
  listEarnings(user: Account, onlyNew = false): readonly Earning[] {
    const { orders, gameBets } = this.state;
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

  /** Of all friends. */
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

  /** Puts an agent's claims among the lines of the past: one every ten days, the last of which left what waits now. */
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
