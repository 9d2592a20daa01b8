import { describe, expect, it } from 'vitest';
import { DateUtil } from './DateUtil';

const now = new Date(2027, 2, 5, 14, 30);

describe('DateUtil', () => {
  it.each([
    [-5000, '00:00:00'],
    [999, '00:00:00'],
    [1000, '00:00:01'],
    [3_723_999, '01:02:03'],
    [90_000_000, '25:00:00'],
    [360_000_000, '100:00:00'],
  ])('formats %i ms left as %s', (milliseconds, text) => {
    expect(DateUtil.getLeftSecondString(milliseconds)).toBe(text);
  });

  it.each([
    [new Date(2027, 2, 5, 0, 0, 0, 1), '00:00'],
    [new Date(2027, 2, 5), '03/05'],
    [new Date(2027, 0, 1, 0, 0, 1), '01/01'],
    [new Date(2027, 0, 1), '2027/01/01'],
    [new Date(2026, 11, 31, 23, 59), '2026/12/31'],
  ])('labels a chat message of %s as %s', (date, label) => {
    expect(DateUtil.buildTimeline(date.getTime(), now)).toBe(label);
  });

  // Can fail only where clocks change in summer, as with TZ=Pacific/Auckland.
  it.each([0, 6])('counts days of 23 and 25 hours as days, from month %i', (month) => {
    expect(DateUtil.changeDay(-100, new Date(2027, month, 2))).toEqual(new Date(2027, month, -98));
  });

  it('formats dates on the device clock and finds the start of the month', () => {
    expect(DateUtil.formatDateTimeFromMilliseconds(now.getTime())).toBe('2027-03-05 14:30:00');
    expect(DateUtil.formatDate(DateUtil.changeDay(-5, now))).toBe('2027-02-28');
    expect(DateUtil.formatDateTime(DateUtil.getBeginDayOfCurrentMonth(now))).toBe(
      '2027-03-01 00:00:00',
    );
  });
});
