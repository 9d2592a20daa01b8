/*
 * Rules for draws of five different numbers from 1 to 11. The table combines bet lists from
 * listBets with judges from judge, and builds its repetitive entries from the places or group
 * sizes they cover. Since no number repeats within a draw, bets in order leave out combinations
 * with equal texts.
 */
import {
  dragonAndTiger,
  hasShape,
  hasShapeAtPlaces,
  isInAnyOrder,
  isIncluded,
  isInOrder,
  listPairs,
  type Shapes,
  sizeAndParity,
  sum,
} from '../judge';
import { bankersAndDrags, eachBar, everyGroup, fromEveryRow } from '../listBets';
import type { Rules } from '../Rule';

const all = [0, 1, 2, 3, 4];

/** The number 11 returns the stake. */
const ballShapes: Shapes<number> = Object.fromEntries(
  Object.entries(sizeAndParity(6)).map(([text, isShape]) => [
    text,
    (ball) => (ball === 11 ? undefined : isShape(ball)),
  ]),
);

/**
 * Five different numbers add up to 15 to 45, with 30 in the middle. That total returns the stake
 * for size only; for parity it is simply even, and its last digit 0 counts as small.
 */
const sumShapes: Shapes<number> = {
  总和大: (total) => (total === 30 ? undefined : total > 30),
  总和小: (total) => (total === 30 ? undefined : total < 30),
  总和单: (total) => total % 2 === 1,
  总和双: (total) => total % 2 === 0,
  总尾大: (total) => total % 10 >= 5,
  总尾小: (total) => total % 10 < 5,
};

/** Bets on two or three places: in order, in any order, and in any order with bankers. */
const cover = (name: string, places: readonly number[]): Rules => {
  // The places must be consecutive, because the bets in order get only the first one and count on
  // from there. Three places have 11 × 10 × 9 = 990 ordered outcomes, and 990 / 6 = 165 without
  // order; two have 110 and 55.
  const size = places.length;
  const groupOdds = size === 3 ? 165 : 55;
  return {
    [`${name}_zxfs`]: [fromEveryRow(places[0], true), isInOrder, size === 3 ? 990 : 110],
    [`${name}_zuxfs`]: [everyGroup(size, places), isInAnyOrder, groupOdds],
    [`${name}_zuxdt`]: [bankersAndDrags(size, places), isInAnyOrder, groupOdds],
  };
};

/** The sizes of groups from two to eight numbers, with their odds. */
const sizes = { eze: 5.5, szs: 16.5, sizsi: 66, wzw: 462, lzw: 77, qzw: 22, bzw: 8.25 };

/**
 * The order of `sizes` matters, as a group's size is its index plus 2: eze is 2, bzw is 8. Groups
 * of more than five win when they contain all five balls.
 */
export const elevenChooseFiveRules: Rules = {
  ...cover('qs', [0, 1, 2]),
  ...cover('zs', [1, 2, 3]),
  ...cover('hs', [2, 3, 4]),
  ...cover('qe', [0, 1]),
  ...cover('he', [3, 4]),
  bdw_qsw: [everyGroup(1, [0, 1, 2]), isIncluded, 3.667],
  bdw_zsw: [everyGroup(1, [1, 2, 3]), isIncluded, 3.667],
  bdw_hsw: [everyGroup(1, [2, 3, 4]), isIncluded, 3.667],
  dwd_dwd: [eachBar, isInOrder, 11],
  rxfs_rxyzy: [everyGroup(1, all), isIncluded, 2.2],
  ...Object.fromEntries(
    Object.entries(sizes).flatMap(([name, odds], index) => [
      [`rxfs_rx${name}`, [everyGroup(index + 2, all), isIncluded, odds]],
      [`rxdt_rx${name}`, [bankersAndDrags(index + 2, all), isIncluded, odds]],
    ]),
  ),
  lm_dxds: [eachBar, hasShapeAtPlaces(ballShapes), 2],
  lm_lh: [eachBar, dragonAndTiger(listPairs(5)), 2],
  lm_zh: [eachBar, hasShape(sumShapes, sum), [2, 2, 1.96, 2.04, 2, 2]],
  lm_qwzy: [everyGroup(1, all), isIncluded, 2.2],
};
