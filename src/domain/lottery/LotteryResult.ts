import type { Json } from '../json/parseJson';
import { asMap, readInteger } from '../json/read';
import { type DrawnNumbers, readDrawnNumbers } from './LotteryResultPlan';

/** The answer to the question whether a draw has its result yet; `opencode` is absent until then. */
export interface LotteryResult extends DrawnNumbers {
  readonly myServerTime?: number | undefined;
}

export const LotteryResult = {
  fromJson(json: Json): LotteryResult {
    const map = asMap(json);
    return { myServerTime: readInteger(map, 'myServerTime'), ...readDrawnNumbers(map) };
  },
};
