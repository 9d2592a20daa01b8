/*
 * Draws the balls of a lottery from a seed and lays them out for display. Each family has a
 * machine that takes its randomness from the one generator made from the seed, so the number and
 * order of its random calls decide the result. The display step adds signs, and animals for HK6.
 */
import type { LotteryFamily } from '../../src/domain/lottery/LotteryFamily';
import type { OpenCodeSplit } from '../../src/domain/lottery/OpenCodeSplit';
import { createRandom } from './random';
import { findAnimal } from './zodiac';

const pad = (ball: number) => String(ball).padStart(2, '0');

/**
 * Both ends are included: for 1 to 6, a random value of 0.99 gives 1 + floor(5.94) = 6. The random
 * value must stay below 1.
 */
const drawDigits = (random: () => number, count: number, from: number, to: number) =>
  Array.from({ length: count }, () => String(from + Math.floor(random() * (to - from + 1))));

/** Draws balls without putting them back. */
const drawBalls = (random: () => number, count: number, drum: number) => {
  // Each splice takes one ball out of the list, so none comes twice. It drops the fraction of its
  // start index itself.
  const left = Array.from({ length: drum }, (_, index) => pad(index + 1));
  return Array.from({ length: count }, () => left.splice(random() * left.length, 1)).flat();
};

const machines: Readonly<Record<LotteryFamily, (random: () => number) => readonly string[]>> = {
  SSC: (random) => drawDigits(random, 5, 0, 9),
  FC3D: (random) => drawDigits(random, 3, 0, 9),
  B28: (random) => drawDigits(random, 3, 0, 9),
  K3: (random) => drawDigits(random, 3, 1, 6),
  B11x5: (random) => drawBalls(random, 5, 11),
  PK10: (random) => drawBalls(random, 10, 10),
  HK6: (random) => drawBalls(random, 7, 49),
};

/** Returns the balls of a draw. The same seed always gives the same balls. */
export const drawOpenCode = (family: LotteryFamily, seed: string): readonly string[] =>
  machines[family](createRandom(seed));

/** Returns balls and signs in display order. */
export const splitOpenCode = (
  family: LotteryFamily,
  balls: readonly string[],
  time: number,
): readonly OpenCodeSplit[] => {
  const number = (value: string) => ({
    isNumber: true,
    value,
    animal: family === 'HK6' ? findAnimal(value, time) : '',
  });
  const sign = (value: string) => ({ isNumber: false, value, animal: '' });
  const shown = balls.map(number);
  // The first six balls come before the plus, the seventh after it.
  if (family === 'HK6') return [...shown.slice(0, 6), sign('+'), ...shown.slice(6)];
  if (family !== 'B28') return shown;
  const sum = balls.reduce((total, ball) => total + Number(ball), 0);
  // Balls 3, 5 and 9 are shown as 3 + 5 + 9 = 17.
  return [
    ...shown.flatMap((ball, index) => [ball, sign(index < 2 ? '+' : '=')]),
    number(String(sum)),
  ];
};
