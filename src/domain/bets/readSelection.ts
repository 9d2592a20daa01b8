import type { SelectRow, SubPlayMode } from '../playmodes/PlayMode';
import type { Selection } from './Selection';

/** A flag for each text of `all`; nothing where one that is ticked isn't among them. */
const tickAll = (all: readonly { readonly text: string }[], ticked: string) => {
  const texts = ticked ? ticked.split(',') : [];
  const isKnown = texts.every((text) => all.some((entry) => entry.text === text));
  return isKnown ? all.map(({ text }) => texts.includes(text)) : undefined;
};

/**
 * Finds out what an order's content ticks: "(百位,十位)1,2|3", the positions only where there are some to tick. Gives
 * nothing where the sub play mode doesn't offer all of it.
 */
export const readSelection = (
  { selectRowList, selectPositionList }: SubPlayMode,
  content: string,
): Selection | undefined => {
  const [, positionTexts = '', rowTexts = ''] = /^(?:\(([^)]*)\))?(.*)$/s.exec(content) ?? [];
  // A bet on a streak ends with one more bar.
  const rows = rowTexts.split('|');
  if (rows.slice(selectRowList.length).some(Boolean)) return undefined;
  const positions = tickAll(selectPositionList, positionTexts);
  const bars = selectRowList.map((row: SelectRow, index) =>
    tickAll(row.rowBars, rows[index] ?? ''),
  );
  if (!positions || !bars.every((row) => row !== undefined)) return undefined;
  return { bars, positions };
};
