import { record } from '../json/record';
import { readTotal } from './readTotal';

/** The user's lottery totals over some days, in 元. */
export interface UserReport extends ReturnType<typeof UserReport.fromJson> {}
export const UserReport = {
  fromJson: record({
    totalBettingMoney: readTotal,
    totalIncomeMoney: readTotal,
    totalWinningMoney: readTotal,
    totalOfferMoney: readTotal,
    totalGiftMoney: readTotal,
  }),
};
