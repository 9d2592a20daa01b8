/*
 * Keeps transfers between two members, with the money in a pot until the receiver decides. Sending
 * charges the amount and the fee together. From waiting, a transfer goes either to received, which
 * pays out the amount and leaves the fee in the pot, or to returned, which gives the sender both.
 * The receiver can send it back, and settle does so after an hour.
 */
import type { JsonMap } from '../../../src/domain/json/parseJson';
import { asMap, readNumber } from '../../../src/domain/json/read';
import { Refusal } from '../../protocol/Refusal';
import type { Clock } from '../../state/Clock';
import type { Ledger } from '../../state/Ledger';
import { money } from '../../state/money';
import type { Settings } from '../../state/settings';
import type { Member } from '../Members';
import { Pot } from './Pot';

/**
 * The order of the keys sets the code in describeTransfer: waiting is 0, received 1 and returned
 * 2.
 */
const states = { waiting: '待收款', received: '已收款', returned: '已退还' } as const;

export interface Transfer {
  readonly id: number;
  readonly from: Member;
  readonly to: Member;
  readonly amount: number;
  readonly fee: number;
  readonly createdTime: number;
  /** Includes the fee, which stays in the pot after the amount has been received. */
  readonly pot: Pot;
  state: keyof typeof states;
  finishTime?: number;
}

export const describeTransfer = (transfer: Transfer): JsonMap => ({
  id: transfer.id,
  fromUid: transfer.from.account.id,
  toUid: transfer.to.account.id,
  transferMoney: money(transfer.amount),
  transferFee: money(transfer.fee),
  transferTime: transfer.createdTime,
  ...(transfer.finishTime && { finishTime: transfer.finishTime }),
  receiveState: {
    code: Object.keys(states).indexOf(transfer.state),
    descrip: states[transfer.state],
  },
});

const hour = 3_600_000;

export class Transfers {
  readonly #all: Transfer[] = [];

  constructor(
    private readonly clock: Clock,
    private readonly ledger: Ledger,
    private readonly settings: Settings,
  ) {}

  get all(): readonly Transfer[] {
    return this.#all;
  }

  /** Returns a transfer that the member has sent or can receive. */
  find(member: Member, id: string): Transfer {
    const transfer = this.#all.find((candidate) => String(candidate.id) === id);
    // For an unknown id both comparisons are with undefined and hold, so it is refused just like
    // someone else's transfer.
    if (transfer?.from !== member && transfer?.to !== member)
      throw new Refusal('transfer_unknown', '此转账不存在');
    return transfer;
  }

  send(from: Member, to: Member, amount: number): Transfer {
    const fee = this.#countFee(amount);
    const pot = new Pot(this.ledger);
    // If the charge fails, the transfer isn't listed.
    pot.take(from, amount + fee, `转账给${to.nickName}，含手续费`);
    const transfer: Transfer = {
      id: 800_001 + this.#all.length,
      from,
      to,
      amount,
      fee,
      createdTime: this.clock.now(),
      pot,
      state: 'waiting',
    };
    this.#all.push(transfer);
    return transfer;
  }

  /** A repeated call changes nothing. */
  receive(transfer: Transfer, member: Member) {
    // Passes a transfer that is waiting or already received, but refuses one that was returned.
    // The next line then ends a repeated call before it pays twice.
    this.#checkReceiver(transfer, member, 'received');
    if (transfer.state !== 'waiting') return;
    transfer.pot.give(member, transfer.amount, `${transfer.from.nickName}的转账`);
    Object.assign(transfer, { state: 'received', finishTime: this.clock.now() });
  }

  sendBack(transfer: Transfer, member: Member) {
    this.#checkReceiver(transfer, member, 'returned');
    if (transfer.state === 'waiting') this.#return(transfer);
  }

  /** Returns transfers that weren't received within an hour. */
  settle() {
    const now = this.clock.now();
    // The hour is inclusive: a transfer is still waiting after 3,599 seconds and goes back at
    // 3,600.
    for (const transfer of this.#all)
      if (transfer.state === 'waiting' && transfer.createdTime + hour <= now)
        this.#return(transfer);
  }

  /**
   * The wanted state is the one that the caller would bring about, so repeating the same action is
   * accepted and the opposite one is refused.
   */
  #checkReceiver(transfer: Transfer, member: Member, wanted: Transfer['state']) {
    if (transfer.to !== member) throw new Refusal('transfer_unknown', '只有收款人可以进行此操作');
    if (transfer.state !== 'waiting' && transfer.state !== wanted)
      throw new Refusal('transfer_done', `此转账${states[transfer.state]}`);
  }

  /**
   * Callers must have found the transfer waiting. After a receipt the pot still holds the fee,
   * which this would pay to the sender.
   */
  #return(transfer: Transfer) {
    const { pot, from, to } = transfer;
    pot.give(from, pot.held, `${to.nickName}未收的转账退回`);
    Object.assign(transfer, { state: 'returned', finishTime: this.clock.now() });
  }

  /** A percentage, rounded to two decimals and limited by the maximum fee, if any. */
  #countFee(amount: number) {
    const config = asMap(this.settings.WITHDRAW_CONFIG);
    // At a rate of 1, an amount of 20,000 gives 20 × 10 = 200, and 150 gives 0.15, which rounds to
    // 0. Dividing by 1000 before rounding keeps the fee a multiple of 10.
    const fee = Math.round((amount * (readNumber(config, 'withdrawFeeRate') ?? 0)) / 1000) * 10;
    // A maximum of 50 becomes 50,000 in the unit of the amounts. A missing maximum or 0 means no
    // limit.
    const highest = (readNumber(config, 'maxWithdrawFee') ?? 0) * 1000;
    return highest > 0 ? Math.min(fee, highest) : fee;
  }
}
