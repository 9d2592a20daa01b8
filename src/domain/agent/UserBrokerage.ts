import { orElse, readInteger } from '../json/read';
import { record } from '../json/record';
import { readTotal } from '../reports/readTotal';

const readCount = orElse(readInteger, 0);

const fromJson = record({
  canReceiveBrokerageMoney: readTotal,
  totalBrokerageMoney: readTotal,
  todayBrokerageMoney: readTotal,
  lastMonthBrokerageMoney: readTotal,
  todayUserCount: readCount,
  totalUserCount: readCount,
});

/** An agent's commission, in 元, and whom the agent has invited. */
export interface UserBrokerage extends ReturnType<typeof fromJson> {}
export const UserBrokerage = {
  /** What is shown until the server has answered. */
  initial: fromJson({}),

  fromJson,
};
