import type { Ledger } from '../../state/Ledger';
import type { Member } from '../Members';

/** Money on its way between balances. It gives away only what it has taken in. */
export class Pot {
  #held = 0;

  constructor(private readonly ledger: Ledger) {}

  get held() {
    return this.#held;
  }

  take({ account }: Member, amount: number, remark: string) {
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
