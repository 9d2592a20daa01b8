import type { SelectRow, SubPlayMode } from '../playmodes/PlayMode';
import type { Selection } from './Selection';

/** Splits a list of selected texts. Returns undefined if one of them isn't in `all`. */
const readTexts = (all: readonly { readonly text: string }[], ticked: string) => {
  const texts = ticked ? ticked.split(',') : [];
  const isKnown = texts.every((text) => all.some((entry) => entry.text === text));
  return isKnown ? texts : undefined;
};

/**
 * Parses an order's content, such as "(百位,十位)1,2|3", into a selection. Positions appear only where the sub play mode
 * has them. Returns undefined if it doesn't offer the whole selection.
 */
export const readSelection = (
  { selectRowList, selectPositionList }: SubPlayMode,
  content: string,
): Selection | undefined => {
  const [, positionTexts = '', rowTexts = ''] = /^(?:\(([^)]*)\))?(.*)$/s.exec(content) ?? [];
  // The content of a streak bet ends with an extra "|".
  const rows = rowTexts.split('|');
  if (rows.slice(selectRowList.length).some(Boolean)) return undefined;
  const positions = readTexts(selectPositionList, positionTexts);
  const bars = selectRowList.map((row: SelectRow, index) =>
    readTexts(row.rowBars, rows[index] ?? ''),
  );
  if (!positions || !bars.every((row) => row !== undefined)) return undefined;
  return { bars, positions };
};
