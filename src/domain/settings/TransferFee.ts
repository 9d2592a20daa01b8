import type { Json } from '../json/parseJson';
import { asFigure, asMap, member, UnexpectedJsonError } from '../json/read';

/** What a transfer to a friend costs. */
export interface TransferFee {
  /** Percent of the amount. */
  readonly withdrawFeeRate: number;
  /** The most that is taken, in 元; 0 or less sets no limit. */
  readonly maxWithdrawFee: number;
}

const readRate = member((json) => {
  const rate = Number(asFigure(json) || Number.NaN);
  if (!Number.isFinite(rate)) throw new UnexpectedJsonError('', 'a number');
  return rate;
});

export const TransferFee = {
  fromJson(json: Json): TransferFee {
    const map = asMap(json);
    return {
      withdrawFeeRate: readRate(map, 'withdrawFeeRate') ?? 0,
      maxWithdrawFee: readRate(map, 'maxWithdrawFee') ?? 0,
    };
  },
};
