import type { SubPlayMode } from '../playmodes/PlayMode';

/** Returns a number from 0 up to but not including 1, like `Math.random`. */
export type Random = () => number;

export interface BarPlace {
  readonly rowIndex: number;
  readonly barIndex: number;
}

const drawOne = (random: Random, choices: readonly number[], taken: readonly number[]): number => {
  const free = choices.filter((choice) => !taken.includes(choice));
  const open = free.length > 0 ? free : choices;
  return open[Math.floor(random() * open.length)] ?? 0;
};

/** Draws `counts[i]` bars from row i. Unless numbers may repeat, no two have the same index. */
export const drawBars = (
  random: Random,
  { selectRowList }: SubPlayMode,
  counts: readonly number[],
  canRepeat = false,
): readonly BarPlace[] => {
  const drawn: BarPlace[] = [];
  selectRowList.forEach(({ rowBars }, rowIndex) => {
    const places = [...rowBars.keys()];
    for (let left = places.length > 0 ? (counts[rowIndex] ?? 0) : 0; left > 0; left--) {
      const taken = canRepeat ? [] : drawn.map(({ barIndex }) => barIndex);
      drawn.push({ rowIndex, barIndex: drawOne(random, places, taken) });
    }
  });
  return drawn;
};

/** Draws one bar from each of `size` rows that have bars. */
export const drawBarsOfAnyRows = (
  random: Random,
  sub: SubPlayMode,
  size: number,
): readonly BarPlace[] => {
  const rows = [...sub.selectRowList.keys()].filter(
    (row) => sub.selectRowList[row]?.rowBars.length,
  );
  const chosen: number[] = [];
  while (chosen.length < size) chosen.push(drawOne(random, rows, chosen));
  const counts = sub.selectRowList.map((_, row) => (chosen.includes(row) ? 1 : 0));
  return drawBars(random, sub, counts, sub.canRepeat !== false);
};
