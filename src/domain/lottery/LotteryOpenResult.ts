import { orElse, readInteger, readLabel } from '../json/read';
import { record } from '../json/record';
import { readOpenCodeSplits } from './OpenCodeSplit';

/** A past draw with its numbers. */
export interface LotteryOpenResult extends ReturnType<typeof LotteryOpenResult.fromJson> {}
export const LotteryOpenResult = {
  fromJson: record({
    expect: readLabel,
    shortExpect: readLabel,
    realOpentime: readInteger,
    listOpenCodeSplit: orElse(readOpenCodeSplits, []),
  }),
};
