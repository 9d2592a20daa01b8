import type { Json } from '../json/parseJson';
import { asMap, readLabel } from '../json/read';
import { type Money, readMoney } from '../money/Money';

/** The commission on one bet of an invited user. */
export interface UserBrokerageMoneyLog {
  readonly bettingUserName: string;
  readonly lotteryName: string;
  readonly expect: string;
  readonly playMode: string;
  readonly totalBettingMoney?: Money | undefined;
  readonly brokerageMoney?: Money | undefined;
}

export const UserBrokerageMoneyLog = {
  fromJson(json: Json): UserBrokerageMoneyLog {
    const map = asMap(json);
    return {
      bettingUserName: readLabel(map, 'bettingUserName'),
      lotteryName: readLabel(map, 'lotteryName'),
      expect: readLabel(map, 'expect'),
      playMode: readLabel(map, 'playMode'),
      totalBettingMoney: readMoney(map, 'totalBettingMoney'),
      brokerageMoney: readMoney(map, 'brokerageMoney'),
    };
  },
};
