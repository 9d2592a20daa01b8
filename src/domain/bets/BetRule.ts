import type { RowBar, SubPlayMode } from '../playmodes/PlayMode';
import { type BarPlace, drawBars, drawBarsOfAnyRows, type Random } from './drawBars';
import type { OddsRun } from './OddsRun';
import type { CheckedBars } from './Selection';

/** A sub play mode and its selected bars. */
export interface Ticks {
  readonly sub: SubPlayMode;
  readonly rows: CheckedBars;
  readonly positions: readonly string[];
}

/** How the selection of a sub play mode becomes bets. Bets are counted by formula, never listed. */
export interface BetRule {
  /** Returns 0 while too little is selected. */
  readonly countBets: (ticks: Ticks) => number;
  /** The bars that a machine pick selects. */
  readonly pickBars: (sub: SubPlayMode, random: Random) => readonly BarPlace[];
  /** The odds of bets on several bars, where each bar has its own odds. */
  readonly listGroupOdds?: (ticks: Ticks) => readonly OddsRun[];
  /** Odds of a second prize. They widen the range of wins, but add no bet. */
  readonly secondOdds?: number;
  /** The maximum number of selected bars in the first row. */
  readonly mostInFirstRow?: number | undefined;
  /** Selecting a bar clears the same bar in other rows. */
  readonly isExclusive?: boolean;
}

const sum = (numbers: readonly number[]) => numbers.reduce((total, number) => total + number, 0);

const countCombinations = (size: number, take: number): number => {
  if (take < 0 || take > size) return 0;
  let count = 1;
  for (let taken = 0; taken < take; taken++) count = (count * (size - taken)) / (taken + 1);
  return count;
};

/** Counts the choices of one number from each row that use no number twice. */
const countDistinctChoices = (
  [row = [], ...others]: CheckedBars,
  taken: readonly string[] = [],
): number => {
  const free = row.filter(({ text }) => !taken.includes(text));
  return others.length === 0
    ? free.length
    : sum(free.map(({ text }) => countDistinctChoices(others, [...taken, text])));
};

/** Returns the lower odds. Ignores 0, which means that the server hasn't priced the bar. */
const findLesser = (odds: number, others: number) =>
  odds > 0 && others > 0 ? Math.min(odds, others) : Math.max(odds, others);

/** The lowest odds in each group of `size` bars, beginning at `start`, in row order. */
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

/** Counts the choices of one number from each of any `size` rows. */
const countChoices = (rows: CheckedBars, size: number): number => {
  // counts[n]: choices that use n of the rows so far.
  let counts = [1, ...Array.from({ length: size }, () => 0)];
  for (const row of rows)
    counts = counts.map((count, taken) => count + (counts[taken - 1] ?? 0) * row.length);
  return counts[size] ?? 0;
};

/** A bet is one number from each of any `size` rows. */
export const fromAnyRows = (size: number): BetRule => ({
  countBets: ({ rows }) => countChoices(rows, size),
  pickBars: (sub, random) => drawBarsOfAnyRows(random, sub, size),
});

/** Each selected bar is a bet. */
export const eachBar = fromAnyRows(1);

/**
 * A bet is one number from every row. Equal numbers make no bet where the sub play mode forbids repeats or
 * `areDistinct` is set.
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

/** Every group of `size` numbers in the first row is a bet. */
export const everyGroup = (size: number, mostInFirstRow?: number): BetRule => ({
  countBets: ({ rows: [row = []] }) => countCombinations(row.length, size),
  pickBars: (sub, random) => drawBars(random, sub, [size]),
  listGroupOdds: ({ sub, rows: [row = []] }) => listLeastOdds(row, size, sub.userBonus),
  mostInFirstRow,
});

/** A bet is two different numbers, one of them drawn twice. */
export const groupThree: BetRule = {
  countBets: ({ rows: [row = []] }) => 2 * countCombinations(row.length, 2),
  pickBars: (sub, random) => drawBars(random, sub, [2]),
};

/** Under `bonusType` 4, the odds depend on the number of selected bars. */
export const findOddsByCount = ({ sub, rows }: Ticks): number | undefined =>
  sub.selectRowList[0]?.bonus?.[rows.flat().length - 1];

/** The whole selection is one bet. */
export const wholeSelection = (least: number, mostInFirstRow: number): BetRule => ({
  countBets(ticks) {
    const hasOdds = ticks.sub.bonusType !== 4 || findOddsByCount(ticks) !== undefined;
    return hasOdds && ticks.rows.flat().length >= least ? 1 : 0;
  },
  pickBars: (sub, random) => drawBars(random, sub, [least]),
  mostInFirstRow,
});

/** A bet is one number of the first row with `size` others of the second. */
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

/** Each bet of `size` numbers contains all bankers (first row), filled up with drags (second row). */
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

/** A selected sum covers all bets on three digits with that sum. */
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

/** Multiplies the bets of `rule` by the choices of `size` selected positions. */
export const atPositions = (size: number, rule: BetRule): BetRule => ({
  ...rule,
  countBets: (ticks) => countCombinations(ticks.positions.length, size) * rule.countBets(ticks),
});
