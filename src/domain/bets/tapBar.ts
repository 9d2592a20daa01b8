/*
 * Turns a tap on one bar into a new selection: cutDown first adjusts the selection, then repeats
 * in other rows are checked, and finally the bar's text is toggled in its row.
 */
import type { LotteryInfo } from '../lottery/LotteryInfo';
import type { SubPlayMode } from '../playmodes/PlayMode';
import { cutDown } from './cutDown';
import type { BarPlace } from './drawBars';
import { findBetRule } from './findBetRule';
import { Selection } from './Selection';

export interface TapResult {
  readonly selection: Selection;
  /** Why the tap changed nothing. */
  readonly refusal?: string;
}

/** Selects or clears a bar, within the limits of its row. */
export const tapBar = (
  lotteryInfo: LotteryInfo,
  sub: SubPlayMode,
  selection: Selection,
  { rowIndex, barIndex }: BarPlace,
): TapResult => {
  const rule = findBetRule(lotteryInfo.id, sub.code);
  const text = sub.selectRowList[rowIndex]?.rowBars[barIndex]?.text;
  // A place outside the rows has no text, so the selection comes back unchanged and without a
  // refusal.
  if (text === undefined) return { selection };
  const room = cutDown(sub, selection, { rowIndex, barIndex }, rule);
  const row = room.bars[rowIndex] ?? [];
  const isElsewhere = Selection.filterCheckedBars(sub, room)
    .flat()
    .some((bar) => bar.text === text);
  // A text already in this row passes, so it can still be cleared. Only an explicit false bars
  // repeats.
  if (sub.canRepeat === false && !row.includes(text) && isElsewhere)
    return { selection: room, refusal: '该号码已经出现在其它位置' };
  return { selection: Selection.setRow(room, rowIndex, Selection.toggle(row, text)) };
};
