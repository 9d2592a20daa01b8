import type { ReactNode } from 'react';
import { askInDialog } from '../dialog/askInDialog';
import { WithdrawPasswordInput } from './WithdrawPasswordInput';

/** Gives the six digits of the payment password, which only the server can verify; nothing when the user leaves. */
export const askWithdrawPassword = (
  title: string,
  tips = '',
  payment?: ReactNode,
): Promise<string | undefined> =>
  askInDialog<string>((answer) => (
    <WithdrawPasswordInput title={title} tips={tips} payment={payment} onConfirm={answer} />
  ));
