/*
 * Judges bets on the sum of three digits, which runs from 0 to 27: by size, parity, colour or
 * exact value. One further bet ignores the sum and wins when all three digits are equal.
 */
import {
  eachNumber,
  hasShape,
  type Judge,
  joinShapes,
  type Shapes,
  sizeAndParity,
  sum,
} from '../judge';
import { eachBar, wholeRow } from '../listBets';
import type { Rules } from '../Rule';

const sumShapes = sizeAndParity(14);

/**
 * These four sums have no colour, so 13 loses for 绿波 although 13 % 3 is 1. The colour tests below
 * must all ask this first.
 */
const hasColour = (total: number) => ![0, 13, 14, 27].includes(total);

const colours: Shapes<number> = {
  红波: (total) => hasColour(total) && total % 3 === 0,
  绿波: (total) => hasColour(total) && total % 3 === 1,
  蓝波: (total) => hasColour(total) && total % 3 === 2,
};

/**
 * The bet holds several numbers as texts and wins if one is the sum, which must become a text too
 * for the comparison.
 */
const namesTheSum: Judge = ({ texts }, { balls }) => texts.includes(String(sum(balls)));

/** Rules for the sum of three digits. */
export const twentyEightRules: Rules = {
  hh_hh: [
    eachBar,
    hasShape(
      {
        ...sumShapes,
        ...joinShapes(sumShapes, ['大单', '小单', '大双', '小双']),
        // The sums 22 to 27 come from 56 of the 1000 draws, as do 0 to 5, so both extremes pay
        // 1000 / 56 = 17.857.
        极大: (total) => total >= 22,
        极小: (total) => total <= 5,
      },
      sum,
    ),
    [2, 2, 2, 2, 4.329, 3.717, 3.717, 4.329, 17.857, 17.857],
  ],
  tm_tm: [
    eachBar,
    hasShape(eachNumber(0, 27), sum),
    [
      1000, 333.333, 166.667, 100, 66.667, 47.619, 35.714, 27.778, 22.222, 18.182, 15.873, 14.493,
      13.699, 13.333, 13.333, 13.699, 14.493, 15.873, 18.182, 22.222, 27.778, 35.714, 47.619,
      66.667, 100, 166.667, 333.333, 1000,
    ],
  ],
  tm_tmbs: [wholeRow(3, 3, []), namesTheSum, 4.4],
  bs_bs: [eachBar, hasShape(colours, sum), 3],
  bz_bz: [eachBar, (_, { balls }) => new Set(balls).size === 1, 100],
};
