import { asFigures, member, needed, readListOf } from '../json/read';
import { record } from '../json/record';
import { LotteryOpenResult } from './LotteryOpenResult';

export const readOpenResultList = readListOf(LotteryOpenResult.fromJson);

/** The latest draws of a lottery, newest first. */
export interface LatelyOpenResults extends ReturnType<typeof LatelyOpenResults.fromJson> {}
export const LatelyOpenResults = {
  fromJson: record({
    openResultList: needed(readOpenResultList),
    /** The zodiac sign of each ball, for lotteries that have signs. */
    hk6BarAnimal: member(asFigures),
  }),
};
