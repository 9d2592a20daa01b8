/*
 * Rules for three dice. Each entry joins a function that lists the single bets, a judge and the
 * odds before the platform's cut. Judges that ignore the order compare sorted dice.
 */
import {
  eachNumber,
  hasShape,
  isIncluded,
  type Judge,
  type Shapes,
  sizeAndParity,
  sum,
} from '../judge';
import { bankersAndDrags, eachBar, everyGroup, fromEveryRow } from '../listBets';
import type { Rules } from '../Rule';

const all = [0, 1, 2];

const sort = (dice: readonly string[]) => [...dice].sort().join('');

/** The joined texts are the three dice in any order: 222, or 22 and 5. */
const areTheDice: Judge = ({ texts }, { balls }) => sort([...texts.join('')]) === sort(balls);

/**
 * The pair must appear exactly twice: 22 wins with 2, 2, 5 but loses with 2, 2, 2.
 */
const isExactPair: Judge = ({ texts: [pair = ''] }, { balls }) =>
  balls.filter((die) => die === pair[0]).length === 2;

/**
 * These shapes need sorted dice: 3, 1, 2 becomes 123, which is part of 123456, while 124 isn't.
 */
const wholeShapes: Shapes<string> = {
  三同号通选: (dice) => new Set(dice).size === 1,
  三连号通选: (dice) => '123456'.includes(dice),
};

/**
 * In hz_hz the first four odds belong to size and parity, the other 16 to the sums 3 to 18. A sum
 * of 4 has 3 of 216 outcomes, hence 72.
 */
export const diceRules: Rules = {
  hz_hz: [
    eachBar,
    hasShape({ ...sizeAndParity(11), ...eachNumber(3, 18) }, sum),
    [
      2, 2, 2, 2, 216, 72, 36, 21.6, 14.4, 10.286, 8.64, 8, 8, 8.64, 10.286, 14.4, 21.6, 36, 72,
      216,
    ],
  ],
  sth_tx: [eachBar, hasShape(wholeShapes, sort), 36],
  sth_dx: [eachBar, areTheDice, 216],
  sbth_bz: [everyGroup(3, all), areTheDice, 36],
  sbth_dt: [bankersAndDrags(3, all), areTheDice, 36],
  slh_tx: [eachBar, hasShape(wholeShapes, sort), 9],
  eth_fx: [eachBar, isExactPair, 14.4],
  eth_dx: [fromEveryRow(), areTheDice, 72],
  ebth_bz: [everyGroup(2, all), isIncluded, 7.2],
  ebth_dt: [bankersAndDrags(2, all), isIncluded, 7.2],
};
