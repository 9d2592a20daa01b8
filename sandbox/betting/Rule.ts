import type { Judge } from './judge';
import type { ListBets } from './listBets';

/**
 * What a bet would pay if the platform kept nothing: the same for all, or one number for each bar of a row. A zodiac
 * sign pays less in its own year, in which it has five balls and not four.
 */
export type Odds =
  number | readonly number[] | { readonly animal: number; readonly yearAnimal: number };

/** What a selection buys, what a bet of it wins, and what that pays. */
export type Rule = readonly [list: ListBets, judge: Judge, odds: Odds];

/** The rules of a family, by the code of the sub play mode. */
export type Rules = Readonly<Record<string, Rule>>;
