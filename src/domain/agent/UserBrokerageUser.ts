import { readId, readInteger, readLabel } from '../json/read';
import { record } from '../json/record';

/** Someone whom the agent has invited. */
export interface UserBrokerageUser extends ReturnType<typeof UserBrokerageUser.fromJson> {}
export const UserBrokerageUser = {
  fromJson: record({
    uid: readId,
    userName: readLabel,
    /** How many that user has invited in turn. */
    sonUserCount: readInteger,
    activeUserCount: readLabel,
    totalBettingMoney: readLabel,
  }),
};
