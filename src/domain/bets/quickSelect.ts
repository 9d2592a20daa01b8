import type { RowBar, SubPlayMode } from '../playmodes/PlayMode';
import { Selection } from './Selection';

/** The bars that each quick tool selects. In a row of odd length, the middle bar counts as small: 06 of 01 to 11. */
const quickTools = {
  all: () => true,
  big: (_, barIndex, count) => barIndex >= Math.ceil(count / 2),
  small: (_, barIndex, count) => barIndex < Math.ceil(count / 2),
  odd: ({ text }) => Number(text) % 2 === 1,
  even: ({ text }) => Number(text) % 2 === 0,
  clear: () => false,
} satisfies Record<string, (bar: RowBar, barIndex: number, count: number) => boolean>;

export type QuickTool = keyof typeof quickTools;

/** Replaces the selection of one row. */
export const quickSelect = (
  sub: SubPlayMode,
  selection: Selection,
  rowIndex: number,
  tool: QuickTool,
): Selection => {
  const bars = sub.selectRowList[rowIndex]?.rowBars ?? [];
  const isChosen: (bar: RowBar, barIndex: number, count: number) => boolean = quickTools[tool];
  const chosen = bars.filter((bar, barIndex) => isChosen(bar, barIndex, bars.length));
  const texts = chosen.map(({ text }) => text);
  return Selection.setRow(selection, rowIndex, texts);
};
