import type { Json } from '../json/parseJson';
import { asMap, readInteger, readNumber } from '../json/read';

/** The limits of betting, in 元 and in draws. A limit that the server doesn't send is absent. */
export interface BettingConfig {
  readonly maxBetUnitMoney?: number | undefined;
  readonly maxPayoutMoney?: number | undefined;
  readonly maxTraceCount?: number | undefined;
  readonly defaultTraceCount?: number | undefined;
}

const initial: BettingConfig = { defaultTraceCount: 5 };

export const BettingConfig = {
  /** What holds until the server has told its limits. */
  initial,

  fromJson(json: Json): BettingConfig {
    const map = asMap(json);
    return {
      maxBetUnitMoney: readNumber(map, 'maxBetUnitMoney'),
      maxPayoutMoney: readNumber(map, 'maxPayoutMoney'),
      maxTraceCount: readInteger(map, 'maxTraceCount'),
      defaultTraceCount: readInteger(map, 'defaultTraceCount'),
    };
  },
};
