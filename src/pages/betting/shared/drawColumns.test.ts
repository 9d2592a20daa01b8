/*
 * Runs draws written as plain strings through the columns of their family and compares the texts,
 * joined by spaces, with one expected line. Columns that show the balls have no `write` and add
 * nothing to that line.
 */
import { expect, it } from 'vitest';
import type { LotteryFamily } from '../../../domain/lottery/LotteryFamily';
import { LotteryOpenResult } from '../../../domain/lottery/LotteryOpenResult';
import { drawColumns } from './drawColumns';

/** A draw from its balls and signs, with a space between them. */
const draw = (balls: string) =>
  LotteryOpenResult.fromJson({
    shortExpect: '042',
    listOpenCodeSplit: balls
      .split(' ')
      .map((value) => ({ isNumber: /\d/.test(value), value, animal: '' })),
  });

/**
 * Balls 25 and 24 have no sign here, so their rows expect an empty text, visible as two spaces
 * after 042.
 */
const animals = { '49': '马', '07': '鼠' };

// An empty column still leaves its space: the six columns about a missing special ball give six.
// In the first B11x5 row, the span is 11 - 1 = 10, and 05 and 10 recur from the earlier draw.
it.each<[LotteryFamily, balls: string, cells: string, earlier?: string]>([
  ['PK10', '03 10 04 05 02 07 01 08 09 06', '042'],
  ['K3', '1 2 3', '042 6 小 双 三连号'],
  ['K3', '6 5 4', '042 15 大 单 三连号'],
  ['K3', '4 4 4', '042 12 大 双 三同号'],
  ['K3', '2 5 2', '042 9 小 单 二同号'],
  ['K3', '5 1 5', '042 11 大 单 二同号'],
  ['K3', '1 3 6', '042 10 小 双 三不同号'],
  ['B11x5', '01 05 08 10 11', '042 10 2', '02 05 07 10 09'],
  ['B11x5', '01 05 08 10 11', '042 10 0'],
  ['SSC', '3 3 3 8 3', '042 小单 小单 小单 大双 小单 豹子 组三'],
  ['SSC', '4 5 9 0 1', '042 小双 大单 大单 小双 小单 组六 组六'],
  ['FC3D', '7 0 7', '042 14 7 大单 小双 大单 组三'],
  ['B28', '4 + 4 + 5 = 13', '042 小单 无'],
  ['B28', '4 + 5 + 5 = 14', '042 大双 无'],
  ['B28', '1 + 1 + 1 = 3', '042 小单 红波'],
  ['HK6', '01 02 03 04 05 06 + 49', '042 马 绿 大 单 13 9'],
  ['HK6', '01 02 03 04 05 06 + 25', '042  蓝 大 单 7 5'],
  ['HK6', '01 02 03 04 05 06 + 24', '042  红 小 双 6 4'],
  ['HK6', '01 02 03 04 05 06 + 07', '042 鼠 红 小 单 7 7'],
  ['HK6', '01 02', '042      '],
  ['SSC', '3', '042 小单      '],
])('reads a draw of %s: %s', (family, balls, cells, earlier) => {
  const context = { animals, earlier: earlier === undefined ? undefined : draw(earlier) };
  const written = drawColumns[family].flatMap(({ write }) => write?.(draw(balls), context) ?? []);
  expect(written.join(' ')).toBe(cells);
});
