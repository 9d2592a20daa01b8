import type { SubPlayMode } from '../playmodes/PlayMode';
import type { BetRule } from './BetRule';
import type { BarPlace } from './drawBars';
import type { Selection } from './Selection';

/** Makes room for a bar: clears it in other rows and, if the first row is full, clears that row's lowest bars. */
export const cutDown = (
  sub: SubPlayMode,
  selection: Selection,
  { rowIndex, barIndex }: BarPlace,
  { isExclusive, mostInFirstRow = Number.POSITIVE_INFINITY }: Partial<BetRule> = {},
): Selection => ({
  ...selection,
  bars: selection.bars.map((texts, index) => {
    const row = sub.selectRowList[index]?.rowBars.map(({ text }) => text) ?? [];
    const own = row[barIndex];
    if (index !== rowIndex)
      return isExclusive && own && texts.includes(own)
        ? texts.filter((text) => text !== own)
        : texts;
    const others = row.filter((text) => text !== own && texts.includes(text));
    const surplus = index === 0 ? Math.max(0, others.length + 1 - mostInFirstRow) : 0;
    const dropped = others.slice(0, surplus);
    return texts.filter((text) => !dropped.includes(text));
  }),
});
