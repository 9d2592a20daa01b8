import { readInteger } from '../json/read';
import { record } from '../json/record';
import { drawnNumbers } from './LotteryResultPlan';

/** The answer to the question whether a draw has its result yet; `opencode` is absent until then. */
export interface LotteryResult extends ReturnType<typeof LotteryResult.fromJson> {}
export const LotteryResult = {
  fromJson: record({ myServerTime: readInteger, ...drawnNumbers }),
};
