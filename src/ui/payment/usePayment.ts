import { useContext } from 'react';
import { PageContext } from '../../navigation/PageContext';
import { pageStack } from '../../navigation/pageStack';
import type { Outcome } from '../../services/payments/Outcome';
import { showToast } from '../dialog/showToast';
import { useAction } from '../useAction';
import { showFailure } from './showFailure';

interface Options<T> {
  /** Runs after success if the page is still open. Otherwise a toast reports the success. */
  readonly onPlaced?: (outcome: Extract<Outcome<T>, { readonly kind: 'placed' }>) => void;
  /** Runs if the payment may have been made. Clears the form, so that it isn't offered again. */
  readonly onUnknown?: () => void;
  readonly refusalBy?: 'alert' | 'toast';
}

/**
 * Runs payments for a button, one at a time. Shows the outcome even after the user has left the page. `makePayment`
 * returns undefined if the user cancels.
 */
export const usePayment = <Args extends readonly unknown[], T>(
  makePayment: (...args: Args) => Promise<Outcome<T> | undefined>,
  { onPlaced, onUnknown, refusalBy }: Options<T>,
) => {
  const key = useContext(PageContext);
  const isPageOpen = () => key === 0 || pageStack.has(key);
  return useAction(async (...args: Args) => {
    // A page that has paid still reacts to touches while it slides out.
    const outcome = isPageOpen() ? await makePayment(...args) : undefined;
    if (outcome?.kind === 'unknown') onUnknown?.();
    if (outcome?.kind !== 'placed') {
      if (outcome) showFailure(outcome, refusalBy);
    } else if (isPageOpen()) onPlaced?.(outcome);
    else showToast(outcome.message, 'long');
  });
};
