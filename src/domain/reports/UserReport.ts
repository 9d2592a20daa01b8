import type { Json } from '../json/parseJson';
import { asMap } from '../json/read';
import { readTotal } from './readTotal';

/** The user's lottery totals over some days, in 元. */
export interface UserReport {
  readonly totalBettingMoney: string;
  readonly totalIncomeMoney: string;
  readonly totalWinningMoney: string;
  readonly totalOfferMoney: string;
  readonly totalGiftMoney: string;
}

export const UserReport = {
  fromJson(json: Json): UserReport {
    const map = asMap(json);
    return {
      totalBettingMoney: readTotal(map, 'totalBettingMoney'),
      totalIncomeMoney: readTotal(map, 'totalIncomeMoney'),
      totalWinningMoney: readTotal(map, 'totalWinningMoney'),
      totalOfferMoney: readTotal(map, 'totalOfferMoney'),
      totalGiftMoney: readTotal(map, 'totalGiftMoney'),
    };
  },
};
