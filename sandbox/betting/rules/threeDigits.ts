/*
 * Lists the bets on a draw of three digits, each with its single bets, its judge and its payout.
 * The multiples follow the chances: one exact draw of 1000 pays 1000, and shapes with unequal
 * chances take a list of multiples.
 */
import { threeDigits } from '../digitShapes';
import {
  dragonAndTiger,
  eachNumber,
  hasShape,
  hasShapeAtPlaces,
  isInAnyOrder,
  isIncluded,
  isInOrder,
  listPairs,
  type Shapes,
  sizeAndParity,
  sum,
  toNumbers,
} from '../judge';
import { digitSums, eachBar, everyGroup, fromEveryRow, groupThree } from '../listBets';
import type { Rules } from '../Rule';

/**
 * All three places of the draw. Bets on two neighbouring places pass [0, 1] or [1, 2] instead.
 */
const all = [0, 1, 2];

/**
 * Three digits sum to 0 up to 27, so the border at 14 splits the 1000 draws in half. Every shape
 * here holds for 500 draws, which is why one multiple of 2 serves all six.
 */
const sumShapes: Shapes<number> = {
  总和大: (total) => total >= 14,
  总和小: (total) => total < 14,
  总和单: (total) => total % 2 === 1,
  总和双: (total) => total % 2 === 0,
  // Looks at the last digit of the sum alone: 9 is a small sum with a large tail, 21 a large sum
  // with a small tail.
  总尾大: (total) => total % 10 >= 5,
  总尾小: (total) => total % 10 < 5,
};

/** Accepts digits in ascending order with this number of different ones, so that each group counts once. */
const isGroupOf = (different: number) => (digits: string) =>
  new Set(digits).size === different && [...digits].sort().join('') === digits;

/**
 * The span ignores order: 2, 7, 4 gives 5, and three equal digits give 0. Ten draws have span 0,
 * which pays 1000 / 10 = 100.
 */
const findSpan = (balls: readonly string[]) =>
  Math.max(...toNumbers(balls)) - Math.min(...toNumbers(balls));

/**
 * Bets in any order pay less because several draws win: a group such as 112 has three orders (1000
 * / 3 = 333.333), and 123 has six (166.667).
 */
export const threeDigitRules: Rules = {
  sx_zxfs: [fromEveryRow(), isInOrder, 1000],
  sx_zxhz: [digitSums(() => true), isInOrder, 1000],
  sx_zsfs: [groupThree(all), isInAnyOrder, 333.333],
  sx_zlfs: [everyGroup(3, all), isInAnyOrder, 166.667],
  sx_zshz: [digitSums(isGroupOf(2)), isInAnyOrder, 333.333],
  sx_zlhz: [digitSums(isGroupOf(3)), isInAnyOrder, 166.667],
  ex_qezx: [fromEveryRow(0), isInOrder, 100],
  ex_hezx: [fromEveryRow(1), isInOrder, 100],
  ex_qezux: [everyGroup(2, [0, 1]), isInAnyOrder, 50],
  ex_hezux: [everyGroup(2, [1, 2]), isInAnyOrder, 50],
  dwd_dwd: [eachBar, isInOrder, 10],
  bdw_ymbdw: [everyGroup(1, all), isIncluded, 3.69],
  bdw_embdw: [everyGroup(2, all), isIncluded, 18.519],
  dxds_qedxds: [fromEveryRow(0), hasShapeAtPlaces(sizeAndParity(5)), 4],
  dxds_hedxds: [fromEveryRow(1), hasShapeAtPlaces(sizeAndParity(5)), 4],
  lm_dxds: [eachBar, hasShapeAtPlaces(sizeAndParity(5)), 2],
  lm_sl: [eachBar, hasShape(threeDigits, toNumbers), [100, 16.667, 3.704, 2.778, 3.333]],
  lm_kd: [
    eachBar,
    hasShape(eachNumber(0, 9), findSpan),
    [100, 18.519, 10.417, 7.937, 6.944, 6.667, 6.944, 7.937, 10.417, 18.519],
  ],
  lm_zh: [eachBar, hasShape(sumShapes, sum), 2],
  lm_lh: [eachBar, dragonAndTiger(listPairs(3)), [2.222, 2.222, 10]],
};
