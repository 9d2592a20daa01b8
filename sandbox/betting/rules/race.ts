/*
 * Lists the bets on a race of ten cars, each with a way to split it into single bets, a judge for
 * one of them, and a payout multiple or a list of multiples.
 */
import {
  dragonAndTiger,
  eachNumber,
  hasShape,
  hasShapeAtPlaces,
  isInOrder,
  joinShapes,
  type Shapes,
  sizeAndParity,
  sum,
  toNumbers,
} from '../judge';
import { eachBar } from '../listBets';
import type { Rules } from '../Rule';

/**
 * The first two cars sum to 3 up to 19. Of their 90 ordered pairs 40 reach 12 or more, hence 2.25
 * (90 / 40) against 1.8 (90 / 50).
 */
const sumShapes = sizeAndParity(12);
const carShapes = sizeAndParity(6);

/** 全大 and the like: the first three cars have the same shape. */
const allAlike: Shapes<readonly number[]> = Object.fromEntries(
  Object.entries(carShapes).map(([text, isShape]) => [`全${text}`, (cars) => cars.every(isShape)]),
);

/** Rules for races of ten cars. */
export const raceRules: Rules = {
  qy_zxfs: [eachBar, isInOrder, 10],
  dwd_dwd: [eachBar, isInOrder, 10],
  lm_dxds: [eachBar, hasShapeAtPlaces(carShapes), 2],
  lm_gyhz: [
    eachBar,
    hasShape(
      {
        ...sumShapes,
        ...joinShapes(sumShapes, ['大双', '小双', '大单', '小单']),
        ...eachNumber(3, 19),
      },
      (balls) => sum(balls.slice(0, 2)),
    ),
    [
      2.25, 1.8, 1.8, 2.25, 4.5, 4.5, 4.5, 3, 45, 45, 22.5, 22.5, 15, 15, 11.25, 11.25, 9, 11.25,
      11.25, 15, 15, 22.5, 22.5, 45, 45,
    ],
  ],
  lm_qstx: [eachBar, hasShape(allAlike, (balls) => toNumbers(balls.slice(0, 3))), 12],
  lm_lh: [eachBar, dragonAndTiger([0, 1, 2, 3, 4].map((place) => [place, 9 - place])), 2],
};
