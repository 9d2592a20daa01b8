import { findWave, type Wave } from '../../../domain/lottery/findWave';
import type { LotteryFamily } from '../../../domain/lottery/LotteryFamily';
import type { LotteryOpenResult } from '../../../domain/lottery/LotteryOpenResult';

export interface DrawContext {
  /** The draw before this one. */
  readonly earlier?: LotteryOpenResult | undefined;
  /** The zodiac sign of each Mark Six ball. */
  readonly animals?: Readonly<Record<string, string>> | undefined;
}

export interface DrawColumn {
  readonly title: string;
  /** Its share of the table's width. */
  readonly flex: number;
  /** Returns the column's text. Without it, the column shows the balls. */
  readonly write?: (draw: LotteryOpenResult, context: DrawContext) => string;
}

type Write = NonNullable<DrawColumn['write']>;

/** The positions of Mark Six's special number and of the sum in 28 lotteries. Signs such as "+" count. */
const SPECIAL = 7;
const SUM = 6;

const isWhole = (text: string | undefined): text is string => /^\d+$/.test(text ?? '');

const valueAt = (draw: LotteryOpenResult, position: number) =>
  draw.listOpenCodeSplit[position]?.value ?? '';

const readNumbers = ({ listOpenCodeSplit }: LotteryOpenResult) =>
  listOpenCodeSplit
    .map(({ value }) => value)
    .filter(isWhole)
    .map(Number);

const add = (numbers: readonly number[]) => numbers.reduce((sum, number) => sum + number, 0);

const writeSize = (number: number, middle: number) => (number > middle ? '大' : '小');
const writeParity = (number: number) => (number % 2 === 1 ? '单' : '双');

/** Returns "大单" and the like, or an empty text for a ball without a number. */
export const writeSides = (ball: string, middle: number) =>
  isWhole(ball) ? writeSize(Number(ball), middle) + writeParity(Number(ball)) : '';

/** Builds a column about one ball. It is empty if the ball has no number. */
const ofBall =
  (position: number, write: (ball: string, ...rest: Parameters<Write>) => string): Write =>
  (draw, context) => {
    const ball = valueAt(draw, position);
    return isWhole(ball) ? write(ball, draw, context) : '';
  };

const sides = (position: number, middle: number) =>
  ofBall(position, (ball) => writeSides(ball, middle));

/** Builds a column about all numbers. It is empty if there are none. */
const ofNumbers =
  (write: (numbers: readonly number[]) => string): Write =>
  (draw) => {
    const numbers = readNumbers(draw);
    return numbers.length > 0 ? write(numbers) : '';
  };

const writeSum = ofNumbers((numbers) => String(add(numbers)));
const writeSpan = ofNumbers((numbers) => String(Math.max(...numbers) - Math.min(...numbers)));

const writeRepeats: Write = ({ listOpenCodeSplit }, { earlier }) => {
  const last = earlier?.listOpenCodeSplit.map(({ value }) => value) ?? [];
  return String(listOpenCodeSplit.filter(({ value }) => last.includes(value)).length);
};

/** Builds a column about three balls from `first`: three of a kind, a pair, or neither. */
const threeFrom =
  (first: number): Write =>
  (draw) => {
    const balls = [first, first + 1, first + 2].map((position) => valueAt(draw, position));
    if (!balls.every(isWhole)) return '';
    return ['豹子', '组三', '组六'][new Set(balls).size - 1] ?? '';
  };

const writeDiceForm: Write = (draw) => {
  const [low, middle, high] = readNumbers(draw).sort((one, other) => one - other);
  if (low === undefined || middle === undefined || high === undefined) return '';
  if (low === high) return '三同号';
  if (low === middle || middle === high) return '二同号';
  return high - low === 2 ? '三连号' : '三不同号';
};

const waveNames: Readonly<Record<Wave, string>> = { red: '红', blue: '蓝', green: '绿' };

const writeSumWave: Write = (draw) => {
  const wave = findWave('B28', valueAt(draw, SUM));
  return wave ? `${waveNames[wave]}波` : '无';
};

const writeWave = (ball: string) => {
  const wave = findWave('HK6', ball);
  return wave ? waveNames[wave] : '';
};

const column = (title: string, flex: number, write?: Write): DrawColumn =>
  write ? { title, flex, write } : { title, flex };

const expect = (title: string, flex: number) =>
  column(title, flex, ({ shortExpect }) => shortExpect);

/** The table of recent draws of each family, from left to right. */
export const drawColumns: Readonly<Record<LotteryFamily, readonly DrawColumn[]>> = {
  PK10: [expect('期数', 2), column('开奖', 8)],
  K3: [
    expect('期数', 3),
    column('开奖', 4),
    column('和值', 2, writeSum),
    column(
      '大小',
      2,
      ofNumbers((numbers) => writeSize(add(numbers), 10.5)),
    ),
    column(
      '单双',
      2,
      ofNumbers((numbers) => writeParity(add(numbers))),
    ),
    column('形态', 4, writeDiceForm),
  ],
  B11x5: [
    expect('期号', 3),
    column('开奖', 5),
    column('跨度', 3, writeSpan),
    column('重号个数', 4, writeRepeats),
  ],
  SSC: [
    expect('期号', 2.5),
    column('开奖', 6),
    ...['万位', '千位', '百位', '十位', '个位'].map((title, position) =>
      column(title, 2.1, sides(position, 4.5)),
    ),
    column('前三', 2.1, threeFrom(0)),
    column('后三', 2.1, threeFrom(2)),
  ],
  FC3D: [
    expect('期号', 1.1),
    column('开奖', 2.3),
    column('和值', 1.1, writeSum),
    column('跨度', 1.1, writeSpan),
    ...['百位', '十位', '个位'].map((title, position) => column(title, 1.1, sides(position, 4.5))),
    column('形态', 1.1, threeFrom(0)),
  ],
  B28: [
    expect('期号', 2),
    column('开奖', 4),
    column('大小单双', 3, sides(SUM, 13.5)),
    column('色波', 2, writeSumWave),
  ],
  HK6: [
    expect('期号', 2.2),
    column('开奖', 10.2),
    column(
      '生肖',
      1.9,
      ofBall(
        SPECIAL,
        (ball, draw, { animals }) =>
          draw.listOpenCodeSplit[SPECIAL]?.animal || (animals?.[ball] ?? ''),
      ),
    ),
    column('波色', 1.9, ofBall(SPECIAL, writeWave)),
    column(
      '大小',
      1.9,
      ofBall(SPECIAL, (ball) => writeSize(Number(ball), 24.5)),
    ),
    column(
      '单双',
      1.9,
      ofBall(SPECIAL, (ball) => writeParity(Number(ball))),
    ),
    column(
      '合',
      1.5,
      ofBall(SPECIAL, (ball) => String(add([...ball].map(Number)))),
    ),
    column(
      '尾',
      1.5,
      ofBall(SPECIAL, (ball) => ball.slice(-1)),
    ),
  ],
};

/** For lotteries of no known family. */
export const plainColumns: readonly DrawColumn[] = [expect('期号', 2), column('开奖', 8)];
