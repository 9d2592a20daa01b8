import type { Judge } from './judge';
import type { ListBets } from './listBets';

/**
 * What a bet would pay without the platform's margin: one number for all bets, or one for each bar of a row. The zodiac
 * sign of the year pays less, since it has five balls instead of four.
 */
export type Odds =
  number | readonly number[] | { readonly animal: number; readonly yearAnimal: number };

/** How a selection becomes bets, which prize a bet wins, and the odds. */
export type Rule = readonly [list: ListBets, judge: Judge, odds: Odds];

/** The rules of a family, by the code of the sub play mode. */
export type Rules = Readonly<Record<string, Rule>>;
