export const animals = ['鼠', '牛', '虎', '兔', '龙', '蛇', '马', '羊', '猴', '鸡', '狗', '猪'];

const calendar = new Intl.DateTimeFormat('en-u-ca-chinese', {
  year: 'numeric',
  timeZone: 'Asia/Shanghai',
});

const readYearAnimal = (time: number): string => {
  const year = calendar
    .formatToParts(time)
    .find(({ type }) => String(type) === 'relatedYear')?.value;
  return animals[(Number(year) - 4) % 12] ?? '';
};

const yearAnimals = new Map<number, string>();

/** Returns the animal of the Chinese year. Cached for an hour, since the calendar is slow. */
export const findYearAnimal = (time: number): string => {
  const hour = Math.floor(time / 3_600_000);
  const animal = yearAnimals.get(hour) ?? readYearAnimal(hour * 3_600_000);
  yearAnimals.set(hour, animal);
  return animal;
};

/** Returns the animal of a ball: 01 has the year's, and each next number the previous animal. */
export const findAnimal = (ball: string, time: number): string =>
  animals[(animals.indexOf(findYearAnimal(time)) + 1 - Number(ball) + 60) % 12] ?? '';
