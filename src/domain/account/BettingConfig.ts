import { readInteger, readNumber } from '../json/read';
import { record } from '../json/record';

const initial: BettingConfig = { defaultTraceCount: 5 };

/** The limits of betting, in 元 and in draws. A limit that the server doesn't send is absent. */
export interface BettingConfig extends ReturnType<typeof BettingConfig.fromJson> {}
export const BettingConfig = {
  /** What holds until the server has told its limits. */
  initial,

  fromJson: record({
    maxBetUnitMoney: readNumber,
    maxPayoutMoney: readNumber,
    maxTraceCount: readInteger,
    defaultTraceCount: readInteger,
  }),
};
