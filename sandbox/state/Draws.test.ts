/*
 * Checks the numbering, closing times and results of draws against a clock that setTime freezes at
 * a given moment. The tests share one Draws, and the second leaves lottery 1033 with a changed
 * rhythm, so the table that relies on its original one has to run first.
 */
import { expect, it } from 'vitest';
import { Clock } from './Clock';
import { Draws } from './Draws';

const clock = new Clock();
const draws = new Draws(clock);
const setTime = (time: string) => {
  clock.now = () => Date.parse(`${time}+08:00`);
};

// At 10:00:00, 600 one-minute draws of lottery 1033 have passed, so the next is 0601.
it.each([
  ['2027-01-01T10:00:00', 1033, '202701010601', '2027-01-01T10:01:00'],
  ['2027-01-01T23:59:59', 1033, '202701011440', '2027-01-02T00:00:00'],
  ['2027-01-01T23:30:00', 1081, '20270102001', '2027-01-02T02:00:00'],
  ['2027-01-01T22:00:00', 1025, '2027002', '2027-01-02T21:30:00'],
  ['2026-12-31T22:00:00', 1022, '2027001', '2027-01-05T21:30:00'],
])('at %s the next draw of lottery %i is %s, at %s', (time, lotteryId, number, openTime) => {
  setTime(time);
  const draw = draws.findCurrent(draws.findLottery(lotteryId));
  expect(draw).toMatchObject({ expect: number, openTime: Date.parse(`${openTime}+08:00`) });
  expect(draws.findNext(draws.findPrevious(draw))).toEqual(draw);
});

it('closes draws at whole milliseconds, whatever rhythm a test sets', () => {
  const lottery = draws.findLottery(1033);
  draws.setRhythm(lottery, 20);
  // A twelfth of 20 seconds is 1666.67 ms, which is floored to 1666.
  expect(draws.findCurrent(lottery).betStopTime % 1).toBe(0);
});

it('always returns the same balls for a draw, from two seconds after it', () => {
  setTime('2027-01-01T10:00:00');
  const draw = draws.findCurrent(draws.findLottery(1042));
  setTime('2027-01-01T10:01:01');
  expect(draws.findOpenCode(draw)).toBeUndefined();
  setTime('2027-01-01T10:01:02');
  const balls = draws.findOpenCode(draw);
  expect(new Set(balls).size).toBe(10);
  // A fresh instance gives equal balls because they derive from the lottery and draw number.
  expect(new Draws(clock).findOpenCode(draw)).toEqual(balls);
});
