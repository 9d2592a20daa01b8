/*
 * Holds an amount that has left one balance and hasn't reached another yet, so that each ledger
 * change has its counterpart in the pot.
 */
import type { Ledger } from '../../state/Ledger';
import type { Member } from '../Members';

/** Money between balances. It can't pay out more than it has received. */
export class Pot {
  #held = 0;

  constructor(private readonly ledger: Ledger) {}

  get held() {
    return this.#held;
  }

  take({ account }: Member, amount: number, remark: string) {
    // Comes first, so that a throwing ledger leaves the held amount unchanged.
    this.ledger.change(account, -amount, 'OTHER', remark);
    this.#held += amount;
  }

  give({ account }: Member, amount: number, remark: string) {
    if (amount > this.#held) throw new Error(`a pot with ${this.#held} can't give ${amount}`);
    if (!amount) return;
    this.#held -= amount;
    this.ledger.change(account, amount, 'OTHER', remark);
  }
}
