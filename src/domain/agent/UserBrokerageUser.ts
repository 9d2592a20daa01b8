import type { Json } from '../json/parseJson';
import { asMap, readId, readInteger, readLabel } from '../json/read';

/** Someone whom the agent has invited. */
export interface UserBrokerageUser {
  readonly uid: string;
  readonly userName: string;
  /** How many that user has invited in turn. */
  readonly sonUserCount?: number | undefined;
  readonly activeUserCount: string;
  readonly totalBettingMoney: string;
}

export const UserBrokerageUser = {
  fromJson(json: Json): UserBrokerageUser {
    const map = asMap(json);
    return {
      uid: readId(map, 'uid'),
      userName: readLabel(map, 'userName'),
      sonUserCount: readInteger(map, 'sonUserCount'),
      activeUserCount: readLabel(map, 'activeUserCount'),
      totalBettingMoney: readLabel(map, 'totalBettingMoney'),
    };
  },
};
