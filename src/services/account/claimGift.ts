import type { SharedLoad } from '../../store/shareLoad';
import { renewBalanceAfter } from './balance';

/**
 * Gives the server's words on a payment. While it lasts and after it, `figures` are what `leave` makes of them; after a
 * failure they are as before, and the server is asked what still waits.
 */
export const claimGift = async <T extends object>(
  payment: Promise<string>,
  figures: SharedLoad<T>,
  leave?: (present: T) => T,
) => {
  const { value } = figures.state.get();
  const left = value && leave?.(value);
  if (left) figures.set(left);
  try {
    return await renewBalanceAfter(payment);
  } catch (error) {
    // Anything else has come since, such as another login.
    if (left && figures.state.get().value === left) figures.set(value);
    figures.reload();
    throw error;
  }
};
