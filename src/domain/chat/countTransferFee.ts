import { Money } from '../money/Money';
import type { TransferFee } from '../settings/TransferFee';

/** What a transfer to a friend will cost, for the member to see before; the server charges its own. */
export const countTransferFee = (
  { cent }: Money,
  { withdrawFeeRate, maxWithdrawFee }: TransferFee,
): Money => {
  // In whole hundredths of 元, as it is charged.
  const fee = Math.round((cent * withdrawFeeRate) / 1000) * 10;
  const most = Math.round(maxWithdrawFee * 1000);
  return Money.fromCent(most > 0 ? Math.min(fee, most) : fee);
};
