import { readInteger, readLabel } from '../json/read';
import { record } from '../json/record';

const initial: UserBrokerage = {
  canReceiveBrokerageMoney: '0.00',
  totalBrokerageMoney: '0.00',
  todayBrokerageMoney: '0.00',
  lastMonthBrokerageMoney: '0.00',
  todayUserCount: 0,
  totalUserCount: 0,
};

/** An agent's commission, in 元, and whom the agent has invited. */
export interface UserBrokerage extends ReturnType<typeof UserBrokerage.fromJson> {}
export const UserBrokerage = {
  /** What is shown until the server has answered. */
  initial,

  fromJson: record({
    canReceiveBrokerageMoney: readLabel,
    totalBrokerageMoney: readLabel,
    todayBrokerageMoney: readLabel,
    lastMonthBrokerageMoney: readLabel,
    todayUserCount: readInteger,
    totalUserCount: readInteger,
  }),
};
