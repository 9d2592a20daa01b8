/** A white sign on its family's colour, on a grid of 60 by 60. */
export interface Emblem {
  readonly tone: string;
  /** White where covered once, transparent where covered twice. */
  readonly area?: string;
  readonly line?: string;
  /** Digits in the middle of the emblem, or at the given height. */
  readonly figures?: string;
  readonly figuresPlace?: string;
  /** The digits are cut out of the white area. */
  readonly isCut?: boolean;
}

/** Outlines of digits, 17 high, drawn from the point where they begin. */
const outlines: Readonly<Record<string, string>> = {
  0: 'm-4.8 0c0-11.2 9.6-11.2 9.6 0s-9.6 11.2-9.6 0z',
  1: 'm-4-5.4 4.6-3v16.8m-4.8 0h9.4',
  2: 'm-5-5.2c1.6-4.4 9.6-4.2 9.6 1 0 4-4.6 7.4-9.4 12.4h10.4',
  3: 'm-4.6-6.4c3-3.4 9-2.4 9 1.8 0 2.8-2.4 3.9-5.6 3.9 3.8 0 6.4 1.2 6.4 4.3 0 5.4-7.2 6.2-10.4 2.5',
  6: 'm4.4-7.2c-5.2-3.8-9.4 1.4-9.4 8.4m0 1.9a5 5.1 0 1 0 10 0 5 5.1 0 1 0-10 0',
  8: 'm-4.2-4.5a4.2 4 0 1 0 8.4 0 4.2 4 0 1 0-8.4 0m-.8 8.4a5 4.5 0 1 0 10 0 5 4.5 0 1 0-10 0',
  D: 'm-4.6-8.4v16.8h3.4c8.6 0 8.6-16.8 0-16.8z',
};

const write = (text: string, y = 30, scale = 1) => ({
  figures: [...text]
    .map((sign, index) => `M${14 * index - 7 * (text.length - 1)} 0${outlines[sign]}`)
    .join(''),
  figuresPlace: `translate(30 ${y})scale(${scale})`,
});

const drawDisc = (x: number, y: number, r: number) =>
  `M${x - r} ${y}a${r} ${r} 0 1 0 ${2 * r} 0 ${r} ${r} 0 1 0-${2 * r} 0`;

const drawPips = (count: number, y: number) =>
  Array.from({ length: count }, (_, index) => drawDisc(34 - 4 * count + 8 * index, y, 2.7)).join(
    '',
  );

/** One bar for each number of a draw. */
const drawBars = (width: number, ...heights: readonly number[]) =>
  heights
    .map((height, index) => {
      const x = 30 - width / 2 + (index - (heights.length - 1) / 2) * width * 1.4;
      return `M${x} 43v${1 - height}q0-1 1-1h${width - 2}q1 0 1 1v${height - 1}z`;
    })
    .join('');

const drawCar = (y: number) =>
  `M11 ${y}l9.6-3.4 5-6.6h12l6 6.8 6.4 2v6.4h-2.2a5.6 5.6 0 0 0-11.2 0h-9.2a5.6 5.6 0 0 0-11.2 0H11zm13.2-3h5v-4.2h-2zm7.6-4.2v4.2h7.4l-3.4-4.2z${drawDisc(21.8, y + 5.2, 3.8)}${drawDisc(42.2, y + 5.2, 3.8)}`;

const die = 'M22 15h16q7 0 7 7v16q0 7-7 7H22q-7 0-7-7V22q0-7 7-7z';
const corners = [23.5, 36.5].map((x) => drawDisc(x, 23.5, 3.1) + drawDisc(x, 36.5, 3.1)).join('');

const quickThree = { tone: 'var(--red)', area: die };
const race = { tone: 'var(--family-teal)' };
const markSix = { tone: 'var(--family-violet)', isCut: true };
const lowFrequency = { tone: 'var(--family-slate)' };

const drawWatch = (minutes: string): Emblem => ({
  tone: 'var(--blue)',
  line: 'M14.3 31a15.7 15.7 0 1 0 31.4 0 15.7 15.7 0 1 0-31.4 0M26 10.4h8M30 10.4v4',
  ...write(minutes, 31, 0.8),
});

const drawRegion = (pips: number): Emblem => ({
  ...markSix,
  area: drawDisc(30, 25.5, 14) + drawPips(pips, 46.5),
  ...write('6', 25.5, 0.85),
});

/** Lotteries of one family differ in a number, such as the minutes between draws, or in pips. */
const emblems: Readonly<Record<string, Emblem>> = {
  ffk3: { ...quickThree, area: die + drawDisc(30, 30, 5) },
  wfk3: { ...quickThree, area: die + corners + drawDisc(30, 30, 3.1) },
  shifk3: { ...quickThree, ...write('10', 30, 0.82), isCut: true },
  ffssc: drawWatch('1'),
  sfssc: drawWatch('3'),
  yfpk10: { ...race, area: drawCar(32) },
  sfpk10: { ...race, area: drawCar(27) + drawPips(3, 44.5) },
  lhft: {
    ...race,
    area: 'M11.6 32h37.2l-6.8 9h-23zM22 29l3.2-8H34l4.4 8z',
    line: 'M14 46.8q4-2.6 8 0t8 0 8 0 8 0',
  },
  wfhk6: { ...markSix, area: drawDisc(30, 30, 16.5), ...write('6') },
  hk6: drawRegion(1),
  amhk6: drawRegion(2),
  xamhk6: drawRegion(3),
  twhk6: drawRegion(4),
  wf11x5: { tone: 'var(--family-green)', area: drawPips(5, 43), ...write('11', 24.5) },
  xy28: { tone: 'var(--amber)', ...write('28', 30, 1.1) },
  lhpl5: { tone: 'var(--blue)', area: drawBars(5, 11, 18, 26, 15, 21) },
  pl5: { ...lowFrequency, area: drawBars(5, 11, 18, 26, 15, 21) },
  pl3: { ...lowFrequency, area: drawBars(7, 14, 26, 19) },
  qxc: { ...lowFrequency, area: drawBars(3.8, 9, 15, 21, 26, 18, 12, 23) },
  fc3d: { ...lowFrequency, ...write('3D', 30, 1.1) },
};

/** Returns the emblem for a logo such as "/lotteryicon/ffk3.png". */
export const findEmblem = (logo: string) => emblems[logo.replace(/^.*\/|\.png$/g, '')];
