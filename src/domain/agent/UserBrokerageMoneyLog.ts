import { readLabel } from '../json/read';
import { record } from '../json/record';
import { readMoney } from '../money/Money';

/** The commission on one bet of an invited user. */
export interface UserBrokerageMoneyLog extends ReturnType<typeof UserBrokerageMoneyLog.fromJson> {}
export const UserBrokerageMoneyLog = {
  fromJson: record({
    bettingUserName: readLabel,
    lotteryName: readLabel,
    expect: readLabel,
    playMode: readLabel,
    totalBettingMoney: readMoney,
    brokerageMoney: readMoney,
  }),
};
