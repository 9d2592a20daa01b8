import { record } from '../json/record';
import { readTotal } from './readTotal';

/** The user's totals with one game provider over some days, in 元. */
export interface GameReport extends ReturnType<typeof GameReport.fromJson> {}
export const GameReport = {
  fromJson: record({
    totalBettingMoney: readTotal,
    totalIncomeMoney: readTotal,
    totalWinningMoney: readTotal,
    totalOfferMoney: readTotal,
    /** Tips for the dealers of live games. */
    donateFee: readTotal,
  }),
};
