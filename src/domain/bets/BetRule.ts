import type { RowBar, SubPlayMode } from '../playmodes/PlayMode';
import { type BarPlace, drawBars, drawBarsOfAnyRows, type Random } from './drawBars';
import type { OddsRun } from './OddsRun';
import type { CheckedBars } from './Selection';

/** A sub play mode with what is ticked in it. */
export interface Ticks {
  readonly sub: SubPlayMode;
  readonly rows: CheckedBars;
  readonly positions: readonly string[];
}

/** How the ticks of a sub play mode become bets. Bets are counted by formula, never listed. */
export interface BetRule {
  /** 0 while too little is ticked. */
  readonly countBets: (ticks: Ticks) => number;
  /** The bars that a machine pick ticks. */
  readonly pickBars: (sub: SubPlayMode, random: Random) => readonly BarPlace[];
  /** The odds of bets on several bars, where each bar carries its own. */
  readonly listGroupOdds?: (ticks: Ticks) => readonly OddsRun[];
  /** Odds of a second prize. They widen the range of wins and add no bet. */
  readonly secondOdds?: number;
  /** The most ticks that the first row takes. */
  readonly mostInFirstRow?: number | undefined;
  /** A bar ticked in one row leaves the same place of the others. */
  readonly isExclusive?: boolean;
}

const sum = (numbers: readonly number[]) => numbers.reduce((total, number) => total + number, 0);

const countCombinations = (size: number, take: number): number => {
  if (take < 0 || take > size) return 0;
  let count = 1;
  for (let taken = 0; taken < take; taken++) count = (count * (size - taken)) / (taken + 1);
  return count;
};

/** Choices of one number from each row that take no number twice. */
const countDistinctChoices = (
  [row = [], ...others]: CheckedBars,
  taken: readonly string[] = [],
): number => {
  const free = row.filter(({ text }) => !taken.includes(text));
  return others.length === 0
    ? free.length
    : sum(free.map(({ text }) => countDistinctChoices(others, [...taken, text])));
};

/** The lesser odds; 0 is what the server hasn't priced. */
const findLesser = (odds: number, others: number) =>
  odds > 0 && others > 0 ? Math.min(odds, others) : Math.max(odds, others);

/** The least odds in each group of `size` of the bars from `start` on, the groups in the order of the row. */
const listLeastOdds = (
  bars: readonly RowBar[],
  size: number,
  least: number,
  start = 0,
  runs: OddsRun[] = [],
): readonly OddsRun[] => {
  for (let index = start; index <= bars.length - size; index++) {
    const odds = findLesser(least, bars[index]?.bonus ?? 0);
    if (size === 1) runs.push({ odds, times: 1 });
    else listLeastOdds(bars, size - 1, odds, index + 1, runs);
  }
  return runs;
};

/** Choices of one number from each of `size` rows. */
const countChoices = (rows: CheckedBars, size: number): number => {
  // counts[n] holds the choices that take a number from n of the rows so far.
  let counts = [1, ...Array.from({ length: size }, () => 0)];
  for (const row of rows)
    counts = counts.map((count, taken) => count + (counts[taken - 1] ?? 0) * row.length);
  return counts[size] ?? 0;
};

/** A bet takes one number from each of `size` rows, whichever rows they are. */
export const fromAnyRows = (size: number): BetRule => ({
  countBets: ({ rows }) => countChoices(rows, size),
  pickBars: (sub, random) => drawBarsOfAnyRows(random, sub, size),
});

/** Each ticked bar is a bet. */
export const eachBar = fromAnyRows(1);

/**
 * A bet takes one number from every row. The same number twice makes no bet where the sub play mode forbids it, and
 * never with `areDistinct`.
 */
export const fromEveryRow = ({ areDistinct = false } = {}): BetRule => {
  const canRepeat = (sub: SubPlayMode) => !areDistinct && sub.canRepeat !== false;
  return {
    countBets: ({ sub, rows }) =>
      canRepeat(sub) ? countChoices(rows, rows.length) : countDistinctChoices(rows),
    pickBars: (sub, random) => {
      const onePerRow = sub.selectRowList.map(() => 1);
      return drawBars(random, sub, onePerRow, canRepeat(sub));
    },
  };
};

/** Every group of `size` numbers of the first row is a bet. */
export const everyGroup = (size: number, mostInFirstRow?: number): BetRule => ({
  countBets: ({ rows: [row = []] }) => countCombinations(row.length, size),
  pickBars: (sub, random) => drawBars(random, sub, [size]),
  listGroupOdds: ({ sub, rows: [row = []] }) => listLeastOdds(row, size, sub.userBonus),
  mostInFirstRow,
});

/** Two different numbers, one of them twice. */
export const groupThree: BetRule = {
  countBets: ({ rows: [row = []] }) => 2 * countCombinations(row.length, 2),
  pickBars: (sub, random) => drawBars(random, sub, [2]),
};

/** Under `bonusType` 4: the odds for as many bars as are ticked. */
export const findOddsByCount = ({ sub, rows }: Ticks): number | undefined =>
  sub.selectRowList[0]?.bonus?.[rows.flat().length - 1];

/** All that is ticked makes one bet. */
export const wholeSelection = (least: number, mostInFirstRow: number): BetRule => ({
  countBets(ticks) {
    const hasOdds = ticks.sub.bonusType !== 4 || findOddsByCount(ticks) !== undefined;
    return hasOdds && ticks.rows.flat().length >= least ? 1 : 0;
  },
  pickBars: (sub, random) => drawBars(random, sub, [least]),
  mostInFirstRow,
});

/** One number of the first row with `size` others of the second. */
export const oneWithOthers = (size: number): BetRule => ({
  countBets: ({ rows: [ones = [], seconds = []] }) =>
    sum(
      ones.map((one) => {
        const others = seconds.filter(({ text }) => text !== one.text);
        return countCombinations(others.length, size);
      }),
    ),
  pickBars: (sub, random) => drawBars(random, sub, [1, size]),
});

/** The bankers of the first row stand in each bet of `size` numbers; drags of the second fill it up. */
export const bankersAndDrags = (size: number, leastDrags = 1): BetRule => ({
  countBets: ({ rows: [bankers = [], drags = []] }) =>
    bankers.length > 0 && drags.length >= leastDrags
      ? countCombinations(drags.length, size - bankers.length)
      : 0,
  pickBars: (sub, random) => drawBars(random, sub, [1, size - 1]),
  mostInFirstRow: size - 1,
  isExclusive: true,
});

const digits = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9];

/** Each ticked sum stands for all bets on three digits that add up to it. */
export const digitSum = (isBet: (a: number, b: number, c: number) => boolean): BetRule => {
  const counts: number[] = Array.from({ length: 28 }, () => 0);
  for (const a of digits)
    for (const b of digits)
      for (const c of digits) if (isBet(a, b, c)) counts[a + b + c] = (counts[a + b + c] ?? 0) + 1;
  return {
    countBets: ({ rows: [row = []] }) => sum(row.map(({ text }) => counts[Number(text)] ?? 0)),
    pickBars: (sub, random) => drawBars(random, sub, [1]),
  };
};

/** The bets of `rule`, for every choice of `size` of the ticked positions. */
export const atPositions = (size: number, rule: BetRule): BetRule => ({
  ...rule,
  countBets: (ticks) => countCombinations(ticks.positions.length, size) * rule.countBets(ticks),
});
