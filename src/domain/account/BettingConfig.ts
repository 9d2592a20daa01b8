import { readInteger, readNumber } from '../json/read';
import { record } from '../json/record';

const initial: BettingConfig = { defaultTraceCount: 5 };

/** The betting limits, in 元 and in draws. A limit that the server doesn't send is undefined. */
export interface BettingConfig extends ReturnType<typeof BettingConfig.fromJson> {}
export const BettingConfig = {
  /** Used until the server has sent its limits. */
  initial,

  fromJson: record({
    maxBetUnitMoney: readNumber,
    maxPayoutMoney: readNumber,
    maxTraceCount: readInteger,
    defaultTraceCount: readInteger,
  }),
};
