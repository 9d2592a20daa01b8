import type { Json } from '../json/parseJson';
import { asMap } from '../json/read';
import { readTotal } from './readTotal';

/** The user's totals with one game provider over some days, in 元. */
export interface GameReport {
  readonly totalBettingMoney: string;
  readonly totalIncomeMoney: string;
  readonly totalWinningMoney: string;
  readonly totalOfferMoney: string;
  /** Tips for the dealers of live games. */
  readonly donateFee: string;
}

export const GameReport = {
  fromJson(json: Json): GameReport {
    const map = asMap(json);
    return {
      totalBettingMoney: readTotal(map, 'totalBettingMoney'),
      totalIncomeMoney: readTotal(map, 'totalIncomeMoney'),
      totalWinningMoney: readTotal(map, 'totalWinningMoney'),
      totalOfferMoney: readTotal(map, 'totalOfferMoney'),
      donateFee: readTotal(map, 'donateFee'),
    };
  },
};
