import type { Account } from './Accounts';
import type { Clock } from './Clock';
import { startOfDay } from './dates';
import { Ledger, type LedgerKind, type LedgerLine } from './Ledger';

const DAY = 86_400_000;
/** Per cent a year. */
export const interestRate = 3.5;

/** The ledger of the savings balances. It pays interest every night. */
export class Savings extends Ledger {
  readonly #paidUntil = new Map<Account, number>();

  constructor(clock: Clock, findPast: (account: Account) => readonly LedgerLine[]) {
    super(clock, 'savings', 500_001, findPast);
  }

  #payInterest(account: Account) {
    const today = startOfDay(this.clock.now());
    let day = this.#paidUntil.get(account) ?? today;
    while (day < today) {
      day += DAY;
      const interest = Math.floor((account.savings * interestRate) / 365_000) * 10;
      if (interest) super.change(account, interest, 'YEB_PROFIT', '每日收益', 0, day);
    }
    this.#paidUntil.set(account, day);
  }

  override change(account: Account, change: number, kind: LedgerKind, remark: string) {
    this.#payInterest(account);
    super.change(account, change, kind, remark);
  }

  override list(account: Account) {
    this.#payInterest(account);
    return super.list(account);
  }
}
