/*
 * Checks that the invented past and a change made in the present form one unbroken account
 * history, and that each order agrees with its ledger lines.
 */
import { expect, it } from 'vitest';
import { State } from '../state/State';

it('gives members a past that adds up to their balances', () => {
  const state = new State();
  const account = state.accounts.find('linxia');
  if (!account) throw new Error('linxia is missing');
  // A change in the present, to show that the ledger continues from the past.
  state.ledger.change(account, -5000, 'OTHER', '转账');

  for (const purse of ['balance', 'savings'] as const) {
    // The lists are newest first; running sums need the oldest line first, starting from zero.
    const lines = state[purse === 'balance' ? 'ledger' : 'savings'].list(account).toReversed();
    let sum = 0;
    for (const { change, balance } of lines) {
      sum += change;
      expect(balance).toBe(sum);
    }
    expect(account[purse]).toBe(sum);
    expect(lines.length).toBeGreaterThan(15);
    expect(new Set(lines.map(({ id }) => id)).size).toBe(lines.length);
    const times = lines.map(({ time }) => time);
    expect(times).toEqual(times.toSorted((one, other) => one - other));
  }

  for (const order of state.orders.list(account)) {
    const lines = state.ledger.list(account).filter(({ orderId }) => orderId === order.id);
    const sum = lines.reduce((total, { change }) => total + change, 0);
    const isCancelled = order.state === 'cancelled';
    // A cancelled order's stake and refund must offset each other.
    expect(sum).toBe(isCancelled ? 0 : order.winningMoney + order.returnMoney - order.totalMoney);
    expect(order.state).not.toBe('waiting');
  }
});
