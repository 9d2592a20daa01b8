import type { ReactNode } from 'react';
import { askInDialog } from '../dialog/askInDialog';
import { WithdrawPasswordInput } from './WithdrawPasswordInput';

/**
 * Returns the six digits of the payment password, or undefined if the user cancels. Only the server can verify them.
 */
export const askWithdrawPassword = (
  title: string,
  tips = '',
  payment?: ReactNode,
): Promise<string | undefined> =>
  askInDialog<string>((answer) => (
    <WithdrawPasswordInput title={title} tips={tips} payment={payment} onConfirm={answer} />
  ));
