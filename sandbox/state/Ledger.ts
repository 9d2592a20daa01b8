import { Refusal } from '../protocol/Refusal';
import type { Account } from './Accounts';
import type { Clock } from './Clock';

/** Why a balance changes; the codes are those that the client asks for. */
export const ledgerKinds = {
  BETTING: { code: 1, descrip: '投注' },
  CASH_GIFT: { code: 2, descrip: '礼金' },
  OTHER: { code: 3, descrip: '其他' },
} as const;
export type LedgerKind = keyof typeof ledgerKinds;

export interface LedgerLine {
  readonly id: number;
  readonly account: Account;
  readonly kind: LedgerKind;
  readonly remark: string;
  /** In thousandths of a 元, as all money here. */
  readonly change: number;
  readonly balance: number;
  readonly time: number;
  readonly orderId: number;
}

/** The only place where a balance changes. */
export class Ledger {
  readonly #lines: LedgerLine[] = [];

  constructor(private readonly clock: Clock) {}

  change(account: Account, change: number, kind: LedgerKind, remark: string, orderId = 0) {
    if (account.balance + change < 0) throw new Refusal('error_not_enough_balance', '余额不足');
    account.balance += change;
    this.#lines.push({
      id: 500_001 + this.#lines.length,
      account,
      kind,
      remark,
      change,
      balance: account.balance,
      time: this.clock.now(),
      orderId,
    });
  }

  /** Newest first. */
  list(account: Account): readonly LedgerLine[] {
    return this.#lines.filter((line) => line.account === account).reverse();
  }
}
