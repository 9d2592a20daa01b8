import { expect, it } from 'vitest';
import { buildGiftTable } from './buildGiftTable';

const write = (...rules: Record<string, string>[]) =>
  buildGiftTable(
    rules.map((levelNumRules) => ({ yesterdayBettingMoney: '1000', levelNumRules })),
  ).map(({ levelNum, gifts }) => `VIP${levelNum} ${gifts.join('|')}`);

it.each([
  ['sorts levels as numbers', [{ 10: '3', 2: '2', 1: '1.50' }], ['VIP1 1.50', 'VIP2 2', 'VIP10 3']],
  [
    'leaves a gap where a rule has no such level',
    [
      { 1: '1', 2: '2' },
      { 2: '4', 3: '5' },
    ],
    ['VIP1 1|', 'VIP2 2|4', 'VIP3 |5'],
  ],
  [
    'leaves out levels without a bonus, and reads words as 0',
    [
      { 0: '0', 1: '0.00', 2: 'x', 3: '-1', 4: '' },
      { 0: '0', 1: '0', 2: '7', 3: '0', 4: '' },
    ],
    ['VIP2 0|7'],
  ],
  ['has no rows without rules', [], []],
])('%s', (_, rules, table) => {
  expect(write(...(rules as Record<string, string>[]))).toEqual(table);
});
