import { createRandom } from '../lottery/random';
import type { Account } from '../state/Accounts';
import type { Clock } from '../state/Clock';
import { listPastTimes } from './listPastTimes';

/** The games of each provider, by the provider's code for their kind. */
const games = {
  AG: { 1: ['百家乐', '龙虎', '轮盘'], 2: ['山海寻宝', '捕鱼海湾', '竹林'] },
  BB: { 3: ['骰宝', '二十一点'], 5: ['荷塘月色', '长街灯会'] },
  PG: { 1: ['云上茶馆', '渔火', '古镇'] },
  JDB: { 1: ['雪山行', '花灯'] },
  IBO: { 1: ['足球', '篮球'] },
  SBO: { 1: ['足球', '网球'] },
  棋牌: { 1: ['斗地主', '抢庄牌九', '二人麻将'] },
} as const;
export type Provider = keyof typeof games;
export const providers = Object.keys(games) as readonly Provider[];

/** Money is in thousandths of a 元. */
export interface GameBet {
  readonly id: number;
  readonly account: Account;
  readonly kind: string;
  readonly game: string;
  readonly time: number;
  readonly stake: number;
  /** The win, or the loss as a negative number. For an open bet, the possible win. */
  readonly net: number;
  /** The tip for the dealer. */
  readonly tip: number;
  readonly state: 'open' | 'settled' | 'returned';
}

const pick = <T>(list: readonly T[], random: () => number) =>
  list[Math.floor(random() * list.length)] as T;

/** Only live games have dealers. */
const isLive = (provider: Provider, kind: string) =>
  (provider === 'AG' && kind === '1') || (provider === 'BB' && kind === '3');

/** Invents months of small bets. Newly registered accounts have none. */
const makePast = (account: Account, provider: Provider, now: number): GameBet[] => {
  const random = createRandom(`${account.name} ${provider}`);
  const kinds = Object.entries<readonly string[]>(games[provider]);
  const isSport = provider === 'IBO' || provider === 'SBO';
  return listPastTimes(random, now).map((time, index, { length }) => {
    const [kind, names] = pick(kinds, random);
    const stake = 1000 * (1 + Math.floor(random() * 50));
    const luck = random();
    const isOpen = isSport && now - time < 86_400_000 && luck < 0.5;
    const isReturned = isSport && !isOpen && luck > 0.9;
    return {
      id: account.id * 10_000 + length - index,
      account,
      kind,
      game: pick(names, random),
      time,
      stake,
      net: isReturned ? 0 : isOpen || luck > 0.55 ? (stake * 95) / 100 : -stake,
      tip: isLive(provider, kind) ? 500 * Math.floor(random() * 1.2) : 0,
      state: isOpen ? 'open' : isReturned ? 'returned' : 'settled',
    };
  });
};

/** All bets on outside games. */
export class GameBets {
  readonly #byOwner = new Map<string, GameBet[]>();

  readonly #start: number;

  constructor(private readonly clock: Clock) {
    this.#start = clock.now();
  }

  /** Newest first. */
  list(account: Account, provider: Provider): readonly GameBet[] {
    return this.#find(account, provider);
  }

  /** Adds a round that was just played. */
  add(account: Account, provider: Provider, bet: Pick<GameBet, 'game' | 'kind' | 'stake' | 'net'>) {
    const bets = this.#find(account, provider);
    bets.unshift({
      ...bet,
      id: account.id * 10_000 + bets.length + 1,
      account,
      time: this.clock.now(),
      tip: 0,
      state: 'settled',
    });
  }

  /** Past bets are invented at the first request. */
  #find(account: Account, provider: Provider) {
    const owner = `${account.name} ${provider}`;
    const bets =
      this.#byOwner.get(owner) ?? (account.isSeed ? makePast(account, provider, this.#start) : []);
    this.#byOwner.set(owner, bets);
    return bets;
  }
}
