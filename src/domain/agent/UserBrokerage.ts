import type { Json } from '../json/parseJson';
import { asMap, readInteger, readLabel } from '../json/read';

/** An agent's commission, in 元, and whom the agent has invited. */
export interface UserBrokerage {
  readonly canReceiveBrokerageMoney: string;
  readonly totalBrokerageMoney: string;
  readonly todayBrokerageMoney: string;
  readonly lastMonthBrokerageMoney: string;
  readonly todayUserCount?: number | undefined;
  readonly totalUserCount?: number | undefined;
}

const initial: UserBrokerage = {
  canReceiveBrokerageMoney: '0.00',
  totalBrokerageMoney: '0.00',
  todayBrokerageMoney: '0.00',
  lastMonthBrokerageMoney: '0.00',
  todayUserCount: 0,
  totalUserCount: 0,
};

export const UserBrokerage = {
  /** What is shown until the server has answered. */
  initial,

  fromJson(json: Json): UserBrokerage {
    const map = asMap(json);
    return {
      canReceiveBrokerageMoney: readLabel(map, 'canReceiveBrokerageMoney'),
      totalBrokerageMoney: readLabel(map, 'totalBrokerageMoney'),
      todayBrokerageMoney: readLabel(map, 'todayBrokerageMoney'),
      lastMonthBrokerageMoney: readLabel(map, 'lastMonthBrokerageMoney'),
      todayUserCount: readInteger(map, 'todayUserCount'),
      totalUserCount: readInteger(map, 'totalUserCount'),
    };
  },
};
