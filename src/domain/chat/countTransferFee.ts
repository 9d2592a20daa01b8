import { Money } from '../money/Money';
import type { TransferFee } from '../settings/TransferFee';

/** Calculates the fee of a transfer to a friend, for display only. The server charges its own. */
export const countTransferFee = (
  { cent }: Money,
  { withdrawFeeRate, maxWithdrawFee }: TransferFee,
): Money => {
  // Rounded to whole 分, like the server's fee.
  const fee = Math.round((cent * withdrawFeeRate) / 1000) * 10;
  const most = Math.round(maxWithdrawFee * 1000);
  return Money.fromCent(most > 0 ? Math.min(fee, most) : fee);
};
