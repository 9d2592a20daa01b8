import { busyText, type Outcome } from '../../services/payments/Outcome';
import { Modal } from '../dialog/Modal';
import { showToast } from '../dialog/showToast';

/** Shows why a payment wasn't made, or that it may have been. A login that has ended has its own alert. */
export const showFailure = (outcome: Outcome, refusalBy: 'alert' | 'toast' = 'alert') => {
  if (outcome.kind === 'busy') showToast(busyText, 'long');
  if (outcome.kind === 'unknown') Modal.alert(outcome.message);
  if (outcome.kind !== 'refused') return;
  if (refusalBy === 'toast') showToast(outcome.message, 'long');
  else Modal.alert(outcome.message);
};
