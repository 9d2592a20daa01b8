const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;
/** Draws follow the day in China (UTC+8). */
const ZONE = 8 * 60 * MINUTE;

/** A lottery's timetable: `count` draws a day, `every` milliseconds apart. */
export interface Rhythm {
  /** The time of the first draw, in milliseconds after midnight. */
  readonly first: number;
  readonly every: number;
  readonly count: number;
  /** The weekdays with draws, from 0 for Sunday. Every day if absent. */
  readonly weekdays?: readonly number[];
}

/** A draw in the timetable: the day, counted from 1970, and the number of the draw, from 1. */
export interface Slot {
  readonly day: number;
  readonly index: number;
}

export const dateOf = ({ day }: Slot) => new Date(day * DAY);

/** Draws all day at equal intervals. */
export const drawEvery = (every: number): Rhythm => ({
  first: every,
  every,
  count: Math.max(1, Math.floor(DAY / every)),
});

const evening = { first: (21 * 60 + 30) * MINUTE, every: DAY, count: 1 };

const rareRhythms: Readonly<Record<string, Rhythm>> = {
  全天22期: { first: 120 * MINUTE, every: 60 * MINUTE, count: 22 },
  全天1期: evening,
  '1周2期': { ...evening, weekdays: [2, 4] },
  '1周3期': { ...evening, weekdays: [0, 2, 5] },
};

/** Parses a rhythm as described to players, such as "5分钟1期". */
export const readRhythm = (remark: string): Rhythm =>
  rareRhythms[remark] ?? drawEvery(Number.parseInt(remark, 10) * MINUTE);

const isDrawDay = ({ weekdays }: Rhythm, day: number) =>
  !weekdays || weekdays.includes(dateOf({ day, index: 1 }).getUTCDay());

const findDay = (rhythm: Rhythm, from: number, step: 1 | -1) => {
  let day = from;
  while (!isDrawDay(rhythm, day)) day += step;
  return day;
};

export const findOpenTime = ({ first, every }: Rhythm, { day, index }: Slot) =>
  day * DAY - ZONE + first + (index - 1) * every;

export const findNext = (rhythm: Rhythm, { day, index }: Slot): Slot =>
  index < rhythm.count ? { day, index: index + 1 } : { day: findDay(rhythm, day + 1, 1), index: 1 };

export const findPrevious = (rhythm: Rhythm, { day, index }: Slot): Slot =>
  index > 1
    ? { day, index: index - 1 }
    : { day: findDay(rhythm, day - 1, -1), index: rhythm.count };

/** Returns the next draw after `now`. */
export const findCurrent = (rhythm: Rhythm, now: number): Slot => {
  const today = Math.floor((now + ZONE) / DAY);
  const day = findDay(rhythm, today, 1);
  const passed = now - findOpenTime(rhythm, { day, index: 1 });
  const index = passed < 0 ? 1 : Math.floor(passed / rhythm.every) + 2;
  return index <= rhythm.count ? { day, index } : findNext(rhythm, { day, index: rhythm.count });
};
