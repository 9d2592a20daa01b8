import { Refusal } from '../protocol/Refusal';
import type { Account } from './Accounts';
import type { Clock } from './Clock';

/** The reasons of balance changes. The client filters the ledger by these names. */
export const ledgerKinds = {
  BETTING: { code: 1, descrip: '投注' },
  CASH_GIFT: { code: 2, descrip: '礼金' },
  RECOMMEND_USER_CASH_GIFT: { code: 3, descrip: '推荐礼金' },
  OTHER: { code: 4, descrip: '其他' },
  YEB_TRANSFER_IN: { code: 5, descrip: '转入' },
  YEB_TRANSFER_OUT: { code: 6, descrip: '转出' },
  YEB_PROFIT: { code: 7, descrip: '收益' },
} as const;
export type LedgerKind = keyof typeof ledgerKinds;

export interface LedgerLine {
  readonly id: number;
  readonly account: Account;
  readonly kind: LedgerKind;
  readonly remark: string;
  /** In thousandths of a 元. */
  readonly change: number;
  readonly balance: number;
  readonly time: number;
  readonly orderId: number;
}

/** Changes the first line so that the past ends at the opening balance. */
const carryOver = (past: readonly LedgerLine[], opening: number): readonly LedgerLine[] => {
  const missing = opening - (past.at(-1)?.balance ?? 0);
  return past.map((line, index) => ({
    ...line,
    change: line.change + (index === 0 ? missing : 0),
    balance: line.balance + missing,
  }));
};

/** The only place that changes a balance. The main balance and the savings have a ledger each. */
export class Ledger {
  readonly #lines: LedgerLine[] = [];

  constructor(
    protected readonly clock: Clock,
    private readonly purse: 'balance' | 'savings',
    private readonly firstId = 500_001,
    /** Returns the lines from before the sandbox started, oldest first. */
    private readonly findPast = (_account: Account): readonly LedgerLine[] => [],
  ) {}

  change(
    account: Account,
    change: number,
    kind: LedgerKind,
    remark: string,
    orderId = 0,
    time = this.clock.now(),
  ) {
    if (account[this.purse] + change < 0) throw new Refusal('error_not_enough_balance', '余额不足');
    account[this.purse] += change;
    this.#lines.push({
      id: this.firstId + this.#lines.length,
      account,
      kind,
      remark,
      change,
      balance: account[this.purse],
      time,
      orderId,
    });
  }

  /** Newest first. */
  list(account: Account): readonly LedgerLine[] {
    const lines = this.#lines.filter((line) => line.account === account);
    const [first] = lines;
    const opening = first ? first.balance - first.change : account[this.purse];
    return [...carryOver(this.findPast(account), opening), ...lines].reverse();
  }
}
