import type { BetRule } from './BetRule';
import type { BarPlace } from './drawBars';
import type { Selection } from './Selection';

/** Makes room for a bar: clears it in other rows and, if the first row is full, clears that row's lowest bars. */
export const cutDown = (
  selection: Selection,
  { rowIndex, barIndex }: BarPlace,
  { isExclusive, mostInFirstRow = Number.POSITIVE_INFINITY }: Partial<BetRule> = {},
): Selection => ({
  ...selection,
  bars: selection.bars.map((row, index) => {
    if (index !== rowIndex)
      return isExclusive ? row.map((isTicked, place) => isTicked && place !== barIndex) : row;
    const others = [...row.keys()].filter((place) => row[place] && place !== barIndex);
    const surplus = index === 0 ? Math.max(0, others.length + 1 - mostInFirstRow) : 0;
    const dropped = others.slice(0, surplus);
    return row.map((isTicked, place) => isTicked && !dropped.includes(place));
  }),
});
