export type Wave = 'red' | 'blue' | 'green';

type Waves = Readonly<Record<Wave, readonly string[]>>;

const waves: Readonly<Record<'HK6' | 'B28', Waves>> = {
  HK6: {
    red: '01 02 07 08 12 13 18 19 23 24 29 30 34 35 40 45 46'.split(' '),
    blue: '03 04 09 10 14 15 20 25 26 31 36 37 41 42 47 48'.split(' '),
    green: '05 06 11 16 17 21 22 27 28 32 33 38 39 43 44 49'.split(' '),
  },
  B28: {
    red: '3 6 9 12 15 18 21 24'.split(' '),
    blue: '2 5 8 11 17 20 23 26'.split(' '),
    green: '1 4 7 10 16 19 22 25'.split(' '),
  },
};

/** Returns the colour wave of a Mark Six ball or of the sum of a 28 draw. Four sums have none. */
export const findWave = (family: 'HK6' | 'B28', ball: string | undefined): Wave | undefined =>
  (['red', 'blue', 'green'] as const).find((wave) => waves[family][wave].includes(ball ?? ''));
