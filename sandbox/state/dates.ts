import { Refusal } from '../protocol/Refusal';

const DAY = 86_400_000;

/** The day in China: "2027-01-01". */
export const formatDay = (time: number): string =>
  new Date(time + DAY / 3).toISOString().slice(0, 10);

/** The time at which the day began in China. */
export const startOfDay = (time: number): number => time - ((time + DAY / 3) % DAY);

/** The date and time in China: "2027-01-01 12:30:05". */
export const formatMoment = (time: number): string =>
  new Date(time + DAY / 3).toISOString().slice(0, 19).replace('T', ' ');

/** Whether a time is between two days, both included. A time of day in `first` or `last` is ignored. */
export const isBetween = (time: number, first: string, last: string): boolean => {
  for (const date of [first, last])
    if (!/^\d{4}-\d\d-\d\d( \d\d:\d\d:\d\d)?$/.test(date))
      throw new Refusal('invalid_parameter', `日期错误：${date}`);
  const day = formatDay(time);
  return day >= first.slice(0, 10) && day <= last.slice(0, 10);
};
