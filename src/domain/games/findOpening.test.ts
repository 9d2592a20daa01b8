/*
 * Checks `findOpening` at the edges of a window from 10 to 12 o'clock and with unknown hours.
 */
import { expect, it } from 'vitest';
import { findOpening } from './findOpening';

const at = (time: string) => Date.parse(`2027-01-01T${time}+08:00`);
const window = { gameType: 3, startTime: at('10:00:00'), endTime: at('12:00:00') };

// Both ends count as closed. At 12:00:00 the next start would be two hours in the past, so `left`
// is absent.
it.each([
  ['09:00:00', { isOpen: false, left: 3_600_000 }],
  ['10:00:00', { isOpen: false, left: 0 }],
  ['10:00:01', { isOpen: true, left: 7_199_000 }],
  ['11:58:30', { isOpen: true, left: 90_000 }],
  ['12:00:00', { isOpen: false }],
])('returns what happens next at %s', (time, opening) => {
  expect(findOpening(window, at(time))).toEqual(opening);
});

it('returns nothing unless both times are known', () => {
  expect(findOpening(undefined, 1)).toBeUndefined();
  expect(findOpening({ ...window, startTime: 0 }, at('11:00:00'))).toBeUndefined();
});
