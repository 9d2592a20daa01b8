import { readLabel } from '../json/read';
import { record } from '../json/record';
import { readAmount } from '../money/Money';

/** The commission on one bet of an invited user. */
export interface UserBrokerageMoneyLog extends ReturnType<typeof UserBrokerageMoneyLog.fromJson> {}
export const UserBrokerageMoneyLog = {
  fromJson: record({
    bettingUserName: readLabel,
    lotteryName: readLabel,
    expect: readLabel,
    playMode: readLabel,
    totalBettingMoney: readAmount,
    brokerageMoney: readAmount,
  }),
};
