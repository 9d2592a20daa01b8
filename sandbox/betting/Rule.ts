import type { Judge } from './judge';
import type { ListBets } from './listBets';

/**
 * The odds before the platform's margin: one number for all bets, one for each bar of a row, or two for zodiac signs.
 * The sign of the year has five balls instead of four, so it pays less.
 */
export type Odds =
  number | readonly number[] | { readonly animal: number; readonly yearAnimal: number };

/** How a selection becomes bets, which prize a bet wins, and the odds. */
export type Rule = readonly [list: ListBets, judge: Judge, odds: Odds];

/** The rules of a family, by the code of the sub play mode. */
export type Rules = Readonly<Record<string, Rule>>;
