import { readInteger } from '../json/read';
import { record } from '../json/record';
import { drawnNumbers } from './LotteryResultPlan';

/** The result of a draw. `opencode` is absent until the numbers are drawn. */
export interface LotteryResult extends ReturnType<typeof LotteryResult.fromJson> {}
export const LotteryResult = {
  fromJson: record({ myServerTime: readInteger, ...drawnNumbers }),
};
