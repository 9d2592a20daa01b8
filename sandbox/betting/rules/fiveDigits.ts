/*
 * Rules for draws of five digits from 0 to 9, which may repeat. Bets in order take texts from
 * rows, while group bets take them from one or two rows and attach the places to compare. For the
 * rx group bets, atPositions repeats this for each combination of the positions that the player
 * ticked. Shape bets hand the digits, their sum or a part of them to a table of predicates.
 */
import { bullShapes, fiveDigits, threeDigits } from '../digitShapes';
import {
  dragonAndTiger,
  hasShape,
  hasShapeAtPlaces,
  isInAnyOrder,
  isIncluded,
  isInOrder,
  listPairs,
  sizeAndParity,
  sum,
  toNumbers,
} from '../judge';
import {
  atPositions,
  eachBar,
  everyGroup,
  fromAnyRows,
  fromEveryRow,
  groupThree,
  oneWithOthers,
  twoPairs,
} from '../listBets';
import type { Rules } from '../Rule';

const all = [0, 1, 2, 3, 4];
const front = [0, 1, 2];
/**
 * These are the same places that hs_zxfs covers by starting at 2.
 */
const back = [2, 3, 4];

/**
 * The odds are mostly the outcomes divided by the winning ones. In order, three digits have 1000
 * outcomes. Without order, 1, 1, 2 can fall in 3 ways, hence 333.333, and 1, 2, 3 in 6 ways, hence
 * 166.667. A digit is among five balls with a chance of 1 - 0.9^5 = 0.40951, hence 2.442. Arrays
 * of odds must follow the order of the bars in the catalogue. In lm_zh the row of the bar is the
 * first of three places: row 1 reads places 1 to 3.
 */
export const fiveDigitRules: Rules = {
  dwd_dwd: [eachBar, isInOrder, 10],
  wx_zxfs: [fromEveryRow(0), isInOrder, 100000],
  sx_zxfs: [fromEveryRow(1), isInOrder, 10000],
  qe_zxfs: [fromEveryRow(0), isInOrder, 100],
  qs_zxfs: [fromEveryRow(0), isInOrder, 1000],
  hs_zxfs: [fromEveryRow(2), isInOrder, 1000],
  rxe_zxfs: [fromAnyRows(2), isInOrder, 100],
  rxs_zxfs: [fromAnyRows(3), isInOrder, 1000],
  rxsi_zxfs: [fromAnyRows(4), isInOrder, 10000],

  qe_zuxfs: [everyGroup(2, [0, 1]), isInAnyOrder, 50],
  qs_zsfs: [groupThree(front), isInAnyOrder, 333.333],
  qs_zlfs: [everyGroup(3, front), isInAnyOrder, 166.667],
  hs_zsfs: [groupThree(back), isInAnyOrder, 333.333],
  hs_zlfs: [everyGroup(3, back), isInAnyOrder, 166.667],
  rxe_zuxfs: [atPositions(2, (places) => everyGroup(2, places)), isInAnyOrder, 50],
  rxs_zsfs: [atPositions(3, groupThree), isInAnyOrder, 333.333],
  rxs_zlfs: [atPositions(3, (places) => everyGroup(3, places)), isInAnyOrder, 166.667],
  rxsi_zx24: [atPositions(4, (places) => everyGroup(4, places)), isInAnyOrder, 416.667],
  rxsi_zx12: [atPositions(4, (places) => oneWithOthers(2, 2, places)), isInAnyOrder, 833.333],
  rxsi_zx6: [atPositions(4, twoPairs), isInAnyOrder, 1666.667],
  rxsi_zx4: [atPositions(4, (places) => oneWithOthers(3, 1, places)), isInAnyOrder, 2500],

  bdw_qsym: [everyGroup(1, front), isIncluded, 3.69],
  bdw_qsem: [everyGroup(2, front), isIncluded, 18.519],
  bdw_hsym: [everyGroup(1, back), isIncluded, 3.69],
  bdw_hsem: [everyGroup(2, back), isIncluded, 18.519],
  bdw_qsiym: [everyGroup(1, [0, 1, 2, 3]), isIncluded, 2.908],
  bdw_qsiem: [everyGroup(2, [0, 1, 2, 3]), isIncluded, 10.267],
  bdw_hsiym: [everyGroup(1, [1, 2, 3, 4]), isIncluded, 2.908],
  bdw_hsiem: [everyGroup(2, [1, 2, 3, 4]), isIncluded, 10.267],
  bdw_wxym: [everyGroup(1, all), isIncluded, 2.442],
  bdw_wxem: [everyGroup(2, all), isIncluded, 6.818],
  bdw_wxsm: [everyGroup(3, all), isIncluded, 22.989],

  lm_dxds: [eachBar, hasShapeAtPlaces(sizeAndParity(5)), 2],
  lm_zhdxds: [eachBar, hasShape(sizeAndParity(23), sum), 2],
  lm_lh: [eachBar, dragonAndTiger(listPairs(5)), [2.222, 2.222, 10]],
  lm_dn: [
    eachBar,
    hasShape(bullShapes, toNumbers),
    [
      2.81, 15.69, 15.37, 15.69, 15.37, 15.69, 15.37, 15.69, 15.37, 15.69, 15.49, 3.1, 3.11, 3.14,
      3.08,
    ],
  ],
  lm_sh: [
    eachBar,
    hasShape(fiveDigits, toNumbers),
    [10000, 222.222, 111.111, 83.333, 13.889, 9.259, 1.984, 3.44],
  ],
  lm_zh: [
    eachBar,
    hasShape(threeDigits, (balls, { places: [row = 0] }) => toNumbers(balls.slice(row, row + 3))),
    [100, 16.667, 3.704, 2.778, 3.333],
  ],
};
