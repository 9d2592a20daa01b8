/*
 * Turns the ticked bars and positions of a sub play mode into an order with its bet count, odds
 * and content text. The selection is first filtered against the sub play mode, then the rule found
 * for the lottery counts the bets, and odds are listed only if there are some. The stake passed on
 * is 0, so a caller such as followOrder sets it afterwards.
 */
import type { LotteryInfo } from '../lottery/LotteryInfo';
import type { SubPlayMode } from '../playmodes/PlayMode';
import { type BetRule, findOddsByCount, type Ticks } from './BetRule';
import { findBetRule } from './findBetRule';
import type { OddsRun } from './OddsRun';
import { PrepareOrder } from './PrepareOrder';
import { Selection } from './Selection';

const joinTexts = (bars: readonly { readonly text: string }[]) =>
  bars.map(({ text }) => text).join();

/** Returns the odds of each bet. `bonusType` says where the sub play mode stores them. */
const listOdds = (rule: BetRule, ticks: Ticks, totalCount: number): readonly OddsRun[] => {
  const { sub, rows } = ticks;
  switch (sub.bonusType) {
    case 3:
      // Without group odds from the rule, each ticked bar becomes its own run: bars priced 2 and 3
      // give two runs with times 1. A bar without a bonus counts as 0.
      return (
        rule.listGroupOdds?.(ticks) ??
        rows.flat().map(({ bonus = 0 }) => ({ odds: bonus, times: 1 }))
      );
    case 4:
      return [{ odds: findOddsByCount(ticks) ?? 0, times: totalCount }];
    default:
      return [{ odds: sub.bonus, times: totalCount }];
  }
};

/** Builds the order for a selection, without a stake. It has no bets while too little is selected. */
export const computePrepareOrder = (
  lotteryInfo: LotteryInfo,
  sub: SubPlayMode,
  selection: Selection,
): PrepareOrder => {
  const rows = Selection.filterCheckedBars(sub, selection);
  const positions = Selection.filterCheckedPosition(sub, selection);
  const ticks = { sub, rows, positions };
  const rule = findBetRule(lotteryInfo.id, sub.code);
  const totalCount = rule?.countBets(ticks) ?? 0;
  // The spread copies the list, because listOdds returns a read-only one and the next step may
  // push to it.
  const bonusList = rule && totalCount > 0 ? [...listOdds(rule, ticks, totalCount)] : [];
  // The extra run has times 1 however many bets there are.
  if (rule?.secondOdds && totalCount > 0) bonusList.push({ odds: rule.secondOdds, times: 1 });
  const covered = sub.selectPositionList.length > 0 ? `(${positions.join()})` : '';
  return PrepareOrder.create(lotteryInfo, 0, {
    bettingContent: covered + rows.map(joinTexts).join('|'),
    rowCheckedBarList: sub.selectRowList
      .map(({ name }, index) => ({ rowName: name, checkedBars: joinTexts(rows[index] ?? []) }))
      .filter(({ checkedBars }) => checkedBars !== ''),
    totalCount,
    bonusList,
  });
};
