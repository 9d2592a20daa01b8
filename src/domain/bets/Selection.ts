import type { RowBar, SubPlayMode } from '../playmodes/PlayMode';

/** The selected bars of each row, and the selected positions, as flags. */
export interface Selection {
  readonly bars: readonly (readonly boolean[])[];
  readonly positions: readonly boolean[];
}

/** The selected bars of each row, in row order. */
export type CheckedBars = readonly (readonly RowBar[])[];

export const Selection = {
  /** The catalogue's default selection. */
  initial: (sub: SubPlayMode): Selection => ({
    bars: sub.selectRowList.map((row) => row.rowBars.map((bar) => bar.check)),
    positions: sub.selectPositionList.map((position) => position.check),
  }),

  hasBar: (selection: Selection): boolean => selection.bars.some((row) => row.includes(true)),

  /** Selects the bars of one row that `isTicked` accepts, and clears the others. */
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
