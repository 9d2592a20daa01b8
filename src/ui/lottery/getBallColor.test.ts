/*
 * Checks `getBallColor` on whole draws, split at the spaces as in the rows below. 28 has two rows
 * because its sum follows rules of its own: 13 is grey, while 1 takes the colour of its wave.
 */
import { expect, it } from 'vitest';
import { getBallColor } from './getBallColor';

const red = '#F44336';
const blue = '#2196F3';
const green = '#4CAF50';

it.each<[lottery: string, id: number, balls: string, colors: readonly (string | undefined)[]]>([
  ['five digits', 1029, '0 9', [red, red]],
  ['Mark Six', 1034, '49 10 07 + 31', [green, blue, red, undefined, blue]],
  ['28', 1023, '9 + 3 + 1 = 13', [red, undefined, red, undefined, red, undefined, '#9E9E9E']],
  ['28', 1023, '0 + 0 + 1 = 1', [red, undefined, red, undefined, red, undefined, green]],
  ['a race', 1042, '01 10', ['#E6DE00', '#3771DE']],
  ['11 choose 5', 1046, '01 11', [blue, blue]],
  ['an unknown lottery', 4711, '1', [blue]],
])('colours the balls of %s', (_, id, balls, colors) => {
  // The index counts the signs too, which puts the sum of '9 + 3 + 1 = 13' at 6, the value of
  // `SUM_POSITION`.
  const split = balls.split(' ').map((value) => ({ value, isNumber: /\d/.test(value) }));
  expect(split.map((ball, position) => getBallColor(id, ball, position))).toEqual(colors);
});
