/** For each draw, how many draws each column has been missing. 0 is a hit. */
export const countMisses = (
  hits: readonly number[],
  columnCount: number,
): readonly (readonly number[])[] => {
  let misses: readonly number[] = Array.from({ length: columnCount }, () => 0);
  return hits.map((hit) => {
    misses = misses.map((count, column) => (column === hit ? 0 : count + 1));
    return misses;
  });
};

const findLongestRun = (misses: readonly number[]) => {
  let run = 0;
  let longest = 0;
  for (const count of misses) {
    run = count === 0 ? run + 1 : 0;
    longest = Math.max(longest, run);
  }
  return longest;
};

const countHits = (misses: readonly number[]) => misses.filter((count) => count === 0).length;

/** The totals below a chart, calculated from the misses of a column. */
export const totals: Readonly<Record<string, (misses: readonly number[]) => number>> = {
  出现次数: countHits,
  平均遗漏: (misses) => {
    const hits = countHits(misses);
    return Math.round((misses.length - hits) / (hits + 1));
  },
  最大遗漏: (misses) => Math.max(...misses),
  最大连出: findLongestRun,
};
