/*
 * Runs five draws through three columns to check the miss rows, then feeds them to the totals.
 */
import { expect, it } from 'vitest';
import { countMisses, totals } from './countMisses';

it('counts how long each number has been missing, with the totals', () => {
  const misses = countMisses([0, 1, 1, 2, 1], 3);
  expect(misses).toEqual([
    [0, 1, 1],
    [1, 0, 2],
    [2, 0, 3],
    [3, 1, 0],
    [4, 0, 1],
  ]);
  // Each total takes one column over all draws, so the rows are transposed first.
  const columns = [0, 1, 2].map((column) => misses.map((row) => row[column] ?? 0));
  const sums = Object.entries(totals).map(([name, sum]) => [name, ...columns.map(sum)]);
  expect(sums).toEqual([
    ['出现次数', 1, 3, 1],
    ['平均遗漏', 2, 1, 2],
    ['最大遗漏', 4, 1, 3],
    ['最大连出', 1, 2, 1],
  ]);
});
