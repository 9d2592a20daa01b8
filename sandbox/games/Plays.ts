import { Refusal } from '../protocol/Refusal';
import type { GameBets, Provider } from '../records/GameBets';
import type { Account } from '../state/Accounts';
import type { Ledger } from '../state/Ledger';

interface Play {
  readonly account: Account;
  readonly provider: Provider;
  /** The provider's code for the kind of game. */
  readonly kind: string;
  readonly game: string;
}

const stake = 10_000;
const prize = 9500;

/** Running outside games by the token in their address, and the effect of their rounds on the wallets. */
export class Plays {
  readonly #byToken = new Map<string, Play>();
  readonly #opened = new Set<string>();

  constructor(
    private readonly ledger: Ledger,
    private readonly bets: GameBets,
  ) {}

  begin(play: Play): string {
    const token = crypto.randomUUID();
    this.#byToken.set(token, play);
    return token;
  }

  /** Marks the address with the token as used. Returns false if it was used before: each works only once. */
  open(token: string): boolean {
    const isNew = !this.#opened.has(token);
    if (this.#byToken.has(token)) this.#opened.add(token);
    return isNew;
  }

  /** SBO has no wallet and plays with the main balance. */
  findBalance(token: string): number {
    const { account, provider } = this.#find(token);
    return provider === 'SBO' ? account.balance : (account.wallets.get(provider) ?? 0);
  }

  playRound(token: string, isWon: boolean) {
    const { account, provider, kind, game } = this.#find(token);
    const balance = this.findBalance(token);
    if (balance < stake) throw new Refusal('error_not_enough_balance', '余额不足');
    const net = isWon ? prize : -stake;
    if (provider === 'SBO') this.ledger.change(account, net, 'OTHER', 'SBO体育');
    else account.wallets.set(provider, balance + net);
    this.bets.add(account, provider, { kind, game, stake, net });
  }

  #find(token: string): Play {
    const play = this.#byToken.get(token);
    if (!play) throw new Refusal('invalid_parameter', '游戏已结束');
    return play;
  }
}
