import { orElse, readInteger } from '../json/read';
import { record } from '../json/record';
import { readTotal } from '../reports/readTotal';

const readCount = orElse(readInteger, 0);

/** An agent's commission, in 元, and the number of invited users. */
export interface UserBrokerage extends ReturnType<typeof UserBrokerage.fromJson> {}
export const UserBrokerage = {
  fromJson: record({
    canReceiveBrokerageMoney: readTotal,
    totalBrokerageMoney: readTotal,
    todayBrokerageMoney: readTotal,
    lastMonthBrokerageMoney: readTotal,
    todayUserCount: readCount,
    totalUserCount: readCount,
  }),
};
