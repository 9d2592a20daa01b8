import type { RowBar, SubPlayMode } from '../playmodes/PlayMode';

/** What is ticked of a sub play mode: a flag for each bar of each row, and one for each position. */
export interface Selection {
  readonly bars: readonly (readonly boolean[])[];
  readonly positions: readonly boolean[];
}

/** The ticked bars of each row, in the row's own order whatever the order of the taps. */
export type CheckedBars = readonly (readonly RowBar[])[];

export const Selection = {
  /** What the catalogue ticks by itself. */
  initial: (sub: SubPlayMode): Selection => ({
    bars: sub.selectRowList.map((row) => row.rowBars.map((bar) => bar.check)),
    positions: sub.selectPositionList.map((position) => position.check),
  }),

  hasBar: (selection: Selection): boolean => selection.bars.some((row) => row.includes(true)),

  /** Asks `isTicked` anew for every bar of one row. */
  setRow: (
    selection: Selection,
    rowIndex: number,
    isTicked: (barIndex: number, wasTicked: boolean) => boolean,
  ): Selection => ({
    ...selection,
    bars: selection.bars.map((row, index) =>
      index === rowIndex ? row.map((wasTicked, barIndex) => isTicked(barIndex, wasTicked)) : row,
    ),
  }),

  setPosition: (selection: Selection, positionIndex: number, isTicked: boolean): Selection => ({
    ...selection,
    positions: selection.positions.map((wasTicked, index) =>
      index === positionIndex ? isTicked : wasTicked,
    ),
  }),

  filterCheckedBars: (sub: SubPlayMode, { bars }: Selection): CheckedBars =>
    sub.selectRowList.map((row, rowIndex) =>
      row.rowBars.filter((_, barIndex) => bars[rowIndex]?.[barIndex]),
    ),

  filterCheckedPosition: (sub: SubPlayMode, { positions }: Selection): readonly string[] =>
    sub.selectPositionList.filter((_, index) => positions[index]).map(({ text }) => text),
};
