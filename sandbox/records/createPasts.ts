import type { Account } from '../state/Accounts';
import { livePast, type Past } from './livePast';

const nothing: Past = { orders: [], plans: [], ledger: [], savings: [] };

/**
 * The members' history from before the sandbox started, invented at the first request. Newly registered accounts have
 * none.
 */
export const createPasts = (now: number) => {
  const pasts = new Map<Account, Past>();
  return (account: Account): Past => {
    const past = pasts.get(account) ?? (account.isSeed ? livePast(account, now) : nothing);
    pasts.set(account, past);
    return past;
  };
};
