import type { LotteryInfo } from '../lottery/LotteryInfo';
import type { SubPlayMode } from '../playmodes/PlayMode';
import { cutDown } from './cutDown';
import type { Random } from './drawBars';
import { findBetRule } from './findBetRule';
import { Selection } from './Selection';

/** Selects random bars that make one bet, and keeps the present selection as far as the rows have room. */
export const selectOneBetByRandom = (
  lotteryInfo: LotteryInfo,
  sub: SubPlayMode,
  selection: Selection,
  random: Random,
): Selection => {
  const rule = findBetRule(lotteryInfo.id, sub.code);
  const places = rule?.pickBars(sub, random) ?? [];
  return places.reduce((picked, place) => {
    const { rowIndex, barIndex } = place;
    const room = cutDown(sub, picked, place, rule);
    const row = room.bars[rowIndex] ?? [];
    const text = sub.selectRowList[rowIndex]?.rowBars[barIndex]?.text;
    if (text === undefined || row.includes(text)) return room;
    return Selection.setRow(room, rowIndex, [...row, text]);
  }, selection);
};
