import { asFigure, member, orElse, UnexpectedJsonError } from '../json/read';
import { record } from '../json/record';

const readRate = member((json) => {
  const rate = Number(asFigure(json) || Number.NaN);
  if (!Number.isFinite(rate)) throw new UnexpectedJsonError('', 'a number');
  return rate;
});

/** The fee of a transfer to a friend. */
export interface TransferFee extends ReturnType<typeof TransferFee.fromJson> {}
export const TransferFee = {
  fromJson: record({
    /** Percent of the amount. */
    withdrawFeeRate: orElse(readRate, 0),
    /** The maximum fee in 元. 0 or less means no maximum. */
    maxWithdrawFee: orElse(readRate, 0),
  }),
};
