const pad = (value: number) => String(value).padStart(2, '0');

const formatDate = (date: Date) =>
  `${date.getFullYear()}-${pad(date.getMonth() + 1)}-${pad(date.getDate())}`;

const formatTime = (date: Date) => `${pad(date.getHours())}:${pad(date.getMinutes())}`;

const formatDateTime = (date: Date) =>
  `${formatDate(date)} ${formatTime(date)}:${pad(date.getSeconds())}`;

const getBeginDayOfToday = (now: Date) =>
  new Date(now.getFullYear(), now.getMonth(), now.getDate());

const getBeginDayOfYear = (now: Date) => new Date(now.getFullYear(), 0, 1);

/** Dates and their texts, in the device's time zone. */
export const DateUtil = {
  /** "2027-01-31" */
  formatDate,

  /** "2027-01-31 08:05:00" */
  formatDateTime,

  formatDateTimeFromMilliseconds: (milliseconds: number) => formatDateTime(new Date(milliseconds)),

  /** Moves a time by days of the calendar. Where clocks change in summer, some have 23 or 25 hours. */
  changeDay(days: number, now: Date) {
    const moved = new Date(now);
    moved.setDate(moved.getDate() + days);
    return moved;
  },

  getBeginDayOfToday,
  getBeginDayOfCurrentMonth: (now: Date) => new Date(now.getFullYear(), now.getMonth(), 1),
  getBeginDayOfYear,

  /** Formats a duration as hours:minutes:seconds. Hours can exceed 24. */
  getLeftSecondString(milliseconds: number) {
    const seconds = Math.max(0, Math.floor(milliseconds / 1000));
    return [Math.floor(seconds / 3600), Math.floor(seconds / 60) % 60, seconds % 60]
      .map(pad)
      .join(':');
  },

  /** Formats the time of a chat message: today the hour, this year the day, otherwise the whole date. */
  buildTimeline(milliseconds: number, now: Date) {
    const date = new Date(milliseconds);
    if (date > getBeginDayOfToday(now)) return formatTime(date);
    const day = `${pad(date.getMonth() + 1)}/${pad(date.getDate())}`;
    return date > getBeginDayOfYear(now) ? day : `${date.getFullYear()}/${day}`;
  },
};
