import type { Account } from '../state/Accounts';
import { livePast, type Past } from './livePast';

const nothing: Past = { orders: [], plans: [], ledger: [], savings: [] };

/**
 * What members did before the sandbox began, made up when somebody first asks for it. Those who have registered by
 * themselves begin without any.
 */
export const createPasts = (now: number) => {
  const pasts = new Map<Account, Past>();
  return (account: Account): Past => {
    const past = pasts.get(account) ?? (account.isSeed ? livePast(account, now) : nothing);
    pasts.set(account, past);
    return past;
  };
};
