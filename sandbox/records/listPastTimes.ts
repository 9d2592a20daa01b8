import { startOfDay } from '../state/dates';

const DAY = 86_400_000;

/** Returns random times of the last hundred days, newest first: five of today, and up to four of each earlier day. */
export const listPastTimes = (random: () => number, now: number): readonly number[] => {
  const today = startOfDay(now);
  const spread = (start: number, length: number, count: number) =>
    Array.from({ length: count }, (_, index) =>
      Math.floor(start + (length * (count - index - random())) / count),
    );
  const earlier = Array.from({ length: 99 }, (_, index) =>
    spread(today - (index + 1) * DAY, DAY, Math.floor(random() * 5)),
  );
  return [spread(today, now - today, 5), ...earlier].flat();
};
