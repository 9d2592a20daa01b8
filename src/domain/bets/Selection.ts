import type { RowBar, SubPlayMode } from '../playmodes/PlayMode';

/** The texts of the selected bars of each row, and of the selected positions. New odds don't affect them. */
export interface Selection {
  readonly bars: readonly (readonly string[])[];
  readonly positions: readonly string[];
}

/** The selected bars of each row, in row order. */
export type CheckedBars = readonly (readonly RowBar[])[];

const listChecked = (entries: readonly { readonly text: string; readonly check: boolean }[]) =>
  entries.filter(({ check }) => check).map(({ text }) => text);

export const Selection = {
  /** The catalogue's default selection. */
  initial: (sub: SubPlayMode): Selection => ({
    bars: sub.selectRowList.map((row) => listChecked(row.rowBars)),
    positions: listChecked(sub.selectPositionList),
  }),

  hasBar: (selection: Selection): boolean => selection.bars.some((row) => row.length > 0),

  setRow: (selection: Selection, rowIndex: number, texts: readonly string[]): Selection => ({
    ...selection,
    bars: selection.bars.map((row, index) => (index === rowIndex ? texts : row)),
  }),

  togglePosition: (selection: Selection, text: string): Selection => ({
    ...selection,
    positions: Selection.toggle(selection.positions, text),
  }),

  toggle: (texts: readonly string[], text: string): readonly string[] =>
    texts.includes(text) ? texts.filter((other) => other !== text) : [...texts, text],

  filterCheckedBars: (sub: SubPlayMode, { bars }: Selection): CheckedBars =>
    sub.selectRowList.map((row, rowIndex) =>
      row.rowBars.filter(({ text }) => bars[rowIndex]?.includes(text)),
    ),

  filterCheckedPosition: (sub: SubPlayMode, { positions }: Selection): readonly string[] =>
    sub.selectPositionList.map(({ text }) => text).filter((text) => positions.includes(text)),
};
