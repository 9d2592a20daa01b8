import { orElse, readId, readInteger, readLabel, readText } from '../json/read';
import { record } from '../json/record';
import { readTotal } from '../reports/readTotal';

/** A user invited by the agent. */
export interface UserBrokerageUser extends ReturnType<typeof UserBrokerageUser.fromJson> {}
export const UserBrokerageUser = {
  fromJson: record({
    uid: readId,
    userName: readLabel,
    /** How many users this user has invited. */
    sonUserCount: orElse(readInteger, 0),
    activeUserCount: orElse(readText, '0'),
    totalBettingMoney: readTotal,
  }),
};
