import { DateUtil } from './DateUtil';

/** A range of whole days, including the last one. Format: "2027-01-31". */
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

  /** For calls whose parameters are named "startTime" and "endTime". */
  toTimes: ({ startDate, endDate }: DateRange) => ({ startTime: startDate, endTime: endDate }),

  /** For calls that expect the first and last second. */
  toSeconds: ({ startDate, endDate }: DateRange) => ({
    startTime: `${startDate} 00:00:00`,
    endTime: `${endDate} 23:59:59`,
  }),
};
