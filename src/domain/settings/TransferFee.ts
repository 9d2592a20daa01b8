import { asFigure, member, orElse, UnexpectedJsonError } from '../json/read';
import { record } from '../json/record';

const readRate = member((json) => {
  const rate = Number(asFigure(json) || Number.NaN);
  if (!Number.isFinite(rate)) throw new UnexpectedJsonError('', 'a number');
  return rate;
});

/** What a transfer to a friend costs. */
export interface TransferFee extends ReturnType<typeof TransferFee.fromJson> {}
export const TransferFee = {
  fromJson: record({
    /** Percent of the amount. */
    withdrawFeeRate: orElse(readRate, 0),
    /** The most that is taken, in 元; 0 or less sets no limit. */
    maxWithdrawFee: orElse(readRate, 0),
  }),
};
