import { DateUtil } from './DateUtil';

/** Whole days, the last one included. Both are written "2027-01-31". */
export interface DateRange {
  readonly startDate: string;
  readonly endDate: string;
}

const buildRange = (start: Date, end: Date): DateRange => ({
  startDate: DateUtil.formatDate(start),
  endDate: DateUtil.formatDate(end),
});

export const DateRange = {
  ofToday: (now: Date) => buildRange(now, now),

  /** From the first of the month to today. */
  ofMonth: (now: Date) => buildRange(DateUtil.getBeginDayOfCurrentMonth(now), now),

  /** For calls that name the two days "startTime" and "endTime". */
  toTimes: ({ startDate, endDate }: DateRange) => ({ startTime: startDate, endTime: endDate }),

  /** For calls that want the first and the last second. */
  toSeconds: ({ startDate, endDate }: DateRange) => ({
    startTime: `${startDate} 00:00:00`,
    endTime: `${endDate} 23:59:59`,
  }),
};
