import type { Bet } from './listBets';

/** What a bet gets: the first or the second prize, its money back, or nothing. */
export type Prize = 'first' | 'second' | 'back' | undefined;

export interface Result {
  readonly balls: readonly string[];
  readonly animalOf: (ball: string) => string;
}

export type Judge = (bet: Bet, result: Result) => Prize | boolean;

export const toNumbers = (balls: readonly string[]) => balls.map(Number);
export const sum = (balls: readonly string[]) => toNumbers(balls).reduce((a, b) => a + b, 0);

const pick = ({ places }: Bet, { balls }: Result) => places.map((place) => balls[place] ?? '');

/** Each text is the ball at its place. */
export const isInOrder: Judge = ({ texts, places }, { balls }) =>
  texts.every((text, index) => text === balls[places[index] ?? -1]);

/** The texts are the balls of the places in any order. */
export const isInAnyOrder: Judge = (bet, result) =>
  [...bet.texts].sort().join() === pick(bet, result).sort().join();

/** All texts, or all balls if there are fewer, are among each other. */
export const isIncluded: Judge = (bet, result) => {
  const balls = pick(bet, result);
  const hits = bet.texts.filter((text) => balls.includes(text)).length;
  return hits === Math.min(bet.texts.length, balls.length);
};

/** Which texts win, by what a number or a set of balls looks like. Undefined gives the money back. */
export type Shapes<T> = Readonly<Record<string, (value: T) => boolean | undefined>>;

/** 大 from `limit` on, 单 and 双. */
export const sizeAndParity = (limit: number): Shapes<number> => ({
  大: (value) => value >= limit,
  小: (value) => value < limit,
  单: (value) => value % 2 === 1,
  双: (value) => value % 2 === 0,
});

/** Every number from `first` to `last`, by its digits. */
export const eachNumber = (first: number, last: number): Shapes<number> =>
  Object.fromEntries(
    Array.from({ length: last - first + 1 }, (_, step) => [
      String(first + step),
      (value) => value === first + step,
    ]),
  );

/** 大单 and the like: both shapes at once. */
export const joinShapes = <T>(shapes: Shapes<T>, pairs: readonly string[]): Shapes<T> =>
  Object.fromEntries(
    pairs.map((pair) => [pair, (value) => [...pair].every((text) => shapes[text]?.(value))]),
  );

/** Every text tells a shape; all of them must be there. */
export const hasShape =
  <T>(shapes: Shapes<T>, read: (balls: readonly string[], bet: Bet, result: Result) => T): Judge =>
  (bet, result) => {
    const value = read(result.balls, bet, result);
    const answers = bet.texts.map((text) => shapes[text]?.(value));
    return answers.includes(undefined) ? 'back' : answers.every(Boolean);
  };

/** The shapes of single balls, each text being about the ball at its place. */
export const hasShapeAtPlaces =
  (shapes: Shapes<number>): Judge =>
  ({ texts, places }, { balls }) => {
    const answers = texts.map((text, index) => shapes[text]?.(Number(balls[places[index] ?? -1])));
    return answers.includes(undefined) ? 'back' : answers.every(Boolean);
  };

/** 龙 when the first ball of the pair is the greater, 虎 when the second is, 和 when they are equal. */
export const dragonAndTiger =
  (pairs: readonly (readonly [number, number])[]): Judge =>
  ({ texts, places }, { balls }) => {
    const [first, second] = pairs[places[0] ?? -1] ?? [0, 0];
    const difference = Number(balls[first]) - Number(balls[second]);
    return texts[0] === (difference > 0 ? '龙' : difference < 0 ? '虎' : '和');
  };

export const listPairs = (count: number) =>
  Array.from({ length: count }, (_, first) =>
    Array.from({ length: count - first - 1 }, (_, step) => [first, first + step + 1] as const),
  ).flat();
