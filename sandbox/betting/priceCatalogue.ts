/*
 * Fills the play mode catalogues with odds. They are loaded once at import; pricing then descends
 * from modes through sub play modes and rows to bars, takes the raw odds from the rule and deducts
 * the platform's share. The result is kept per lottery and year sign, and readSelection checks
 * orders against the same priced tree.
 */
import { LotteryData } from '../../src/domain/lottery/LotteryData';
import type { PlayMode, SelectRow, SubPlayMode } from '../../src/domain/playmodes/PlayMode';
import { loadCatalogue } from '../../src/domain/playmodes/PlayModeData';
import { findAnimal, findYearAnimal } from '../lottery/zodiac';
import type { Lottery } from '../state/Draws';
import { findRule } from './findRule';
import type { Odds } from './Rule';

/**
 * The top-level await holds back importing modules until the catalogues are loaded, so
 * priceCatalogue can be synchronous.
 */
const catalogues = new Map(
  await Promise.all(
    LotteryData.listInfos.map(async ({ id }) => [id, await loadCatalogue(id)] as const),
  ),
);

/** The platform keeps 2 %. */
const price = (odds: number) => Math.floor(odds * 980 + 1e-6) / 1000;

/**
 * One number holds for the whole row, and an array goes by the bar's index. Among signs, that of
 * the current year has five balls instead of four and so pays less, such as 9.8 against 12.25.
 */
const findBarOdds = (odds: Odds, text: string, index: number, yearAnimal: string): number => {
  if (typeof odds === 'number') return odds;
  if ('animal' in odds) return text === yearAnimal ? odds.yearAnimal : odds.animal;
  return odds[index] ?? 0;
};

/** The balls of a zodiac sign, shown below it. */
const listBalls = (animal: string, time: number) =>
  Array.from({ length: 49 }, (_, index) => String(index + 1).padStart(2, '0'))
    .filter((ball) => findAnimal(ball, time) === animal)
    .join(',');

const priceRow = (row: SelectRow, sub: SubPlayMode, odds: Odds, time: number): SelectRow => {
  const yearAnimal = findYearAnimal(time);
  const priceOf = (text: string, index: number) =>
    price(findBarOdds(odds, text, index, yearAnimal));
  // findOdds depends on this layout: with bonusType 4 it reads the row's bonus at the number of
  // chosen texts less one, with 3 the bonus of the bar.
  return {
    ...row,
    ...(sub.bonusType === 4 && {
      bonus: row.rowBars.map(({ text }, index) => priceOf(text, index)),
    }),
    rowBars: row.rowBars.map((bar, index) => ({
      ...bar,
      ...(sub.bonusType === 3 && { bonus: priceOf(bar.text, index) }),
      ...(bar.bar === '' && { bar: listBalls(bar.text, time) }),
    })),
  };
};

/**
 * Shows the best odds after the cut: 12.25 and 9.8 give 12.005.
 */
const priceSub = (sub: SubPlayMode, odds: Odds, time: number): SubPlayMode => {
  const all = typeof odds === 'number' ? [odds] : Object.values<number>(odds);
  const best = price(Math.max(...all));
  return {
    ...sub,
    bonus: best,
    userBonus: best,
    selectRowList: sub.selectRowList.map((row) => priceRow(row, sub, odds, time)),
  };
};

const priceAll = ({ id, family }: Lottery, time: number): readonly PlayMode[] =>
  (catalogues.get(id) ?? []).map((mode) => ({
    ...mode,
    subPlayModelList: mode.subPlayModelList.flatMap((sub) => {
      // A sub play mode without a rule disappears here, so no order can find it.
      const rule = findRule(family, sub.code);
      return rule ? priceSub(sub, rule[2], time) : [];
    }),
  }));

const priced = new Map<string, readonly PlayMode[]>();

/** The play modes of a lottery with their odds, which change with the Chinese year. */
export const priceCatalogue = (lottery: Lottery, time: number): readonly PlayMode[] => {
  // The year sign in the key causes new pricing when the year changes.
  const key = `${lottery.id}/${findYearAnimal(time)}`;
  const catalogue = priced.get(key) ?? priceAll(lottery, time);
  priced.set(key, catalogue);
  return catalogue;
};
