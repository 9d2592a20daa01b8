import type { Bet } from './listBets';

/** The outcome of a bet: first prize, second prize, stake returned, or nothing. */
export type Prize = 'first' | 'second' | 'back' | undefined;

export interface Result {
  readonly balls: readonly string[];
  readonly animalOf: (ball: string) => string;
}

export type Judge = (bet: Bet, result: Result) => Prize | boolean;

export const toNumbers = (balls: readonly string[]) => balls.map(Number);
export const sum = (balls: readonly string[]) => toNumbers(balls).reduce((a, b) => a + b, 0);

const pick = ({ places }: Bet, { balls }: Result) => places.map((place) => balls[place] ?? '');

/** Wins if each text equals the ball at its place. */
export const isInOrder: Judge = ({ texts, places }, { balls }) =>
  texts.every((text, index) => text === balls[places[index] ?? -1]);

/** Wins if the texts equal the balls at these places in any order. */
export const isInAnyOrder: Judge = (bet, result) =>
  [...bet.texts].sort().join() === pick(bet, result).sort().join();

/** Wins if all texts are among the balls, or all balls among the texts if there are fewer. */
export const isIncluded: Judge = (bet, result) => {
  const balls = pick(bet, result);
  const hits = bet.texts.filter((text) => balls.includes(text)).length;
  return hits === Math.min(bet.texts.length, balls.length);
};

/** For each text, whether it wins with a number or a set of balls. Undefined returns the stake. */
export type Shapes<T> = Readonly<Record<string, (value: T) => boolean | undefined>>;

/** 大 (`limit` or more), 小, 单 and 双. */
export const sizeAndParity = (limit: number): Shapes<number> => ({
  大: (value) => value >= limit,
  小: (value) => value < limit,
  单: (value) => value % 2 === 1,
  双: (value) => value % 2 === 0,
});

/** The numbers from `first` to `last`, by their digits. */
export const eachNumber = (first: number, last: number): Shapes<number> =>
  Object.fromEntries(
    Array.from({ length: last - first + 1 }, (_, step) => [
      String(first + step),
      (value) => value === first + step,
    ]),
  );

/** Combined shapes such as 大单: both must match. */
export const joinShapes = <T>(shapes: Shapes<T>, pairs: readonly string[]): Shapes<T> =>
  Object.fromEntries(
    pairs.map((pair) => [pair, (value) => [...pair].every((text) => shapes[text]?.(value))]),
  );

/** Wins if the balls have the shape of every text. */
export const hasShape =
  <T>(shapes: Shapes<T>, read: (balls: readonly string[], bet: Bet, result: Result) => T): Judge =>
  (bet, result) => {
    const value = read(result.balls, bet, result);
    const answers = bet.texts.map((text) => shapes[text]?.(value));
    return answers.includes(undefined) ? 'back' : answers.every(Boolean);
  };

/** Wins if the ball at each text's place has that text's shape. */
export const hasShapeAtPlaces =
  (shapes: Shapes<number>): Judge =>
  ({ texts, places }, { balls }) => {
    const answers = texts.map((text, index) => shapes[text]?.(Number(balls[places[index] ?? -1])));
    return answers.includes(undefined) ? 'back' : answers.every(Boolean);
  };

/** 龙 if the first ball of the pair is greater, 虎 if the second is, 和 if they are equal. */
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
