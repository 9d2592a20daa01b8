/*
 * Rules for draws of seven different numbers from 1 to 49: six regular balls and a special one at
 * place 6. Predicates on a ball's size, digits and colour are combined into tables of shapes,
 * which hasShape applies to the special ball or to a chosen regular one. Bets on zodiac signs go
 * through the result's animalOf, since the signs of the balls change with the year. Several judges
 * can also return the stake or name a second prize, which has odds of its own.
 */
import { animals } from '../../lottery/zodiac';
import {
  hasShape,
  isIncluded,
  type Judge,
  joinShapes,
  type Result,
  type Shapes,
  sizeAndParity,
  sum,
} from '../judge';
import { eachBar, everyGroup, wholeRow } from '../listBets';
import type { Odds, Rules } from '../Rule';

const regular = [0, 1, 2, 3, 4, 5];
const all = [...regular, 6];
const red = [1, 2, 7, 8, 12, 13, 18, 19, 23, 24, 29, 30, 34, 35, 40, 45, 46];
/**
 * The 16 numbers in neither list are green.
 */
const blue = [3, 4, 9, 10, 14, 15, 20, 25, 26, 31, 36, 37, 41, 42, 47, 48];

const findColour = (ball: number) =>
  red.includes(ball) ? '红' : blue.includes(ball) ? '蓝' : '绿';

/**
 * 38 gives 3 + 8 = 11, so it is 和大 and 和单.
 */
const sumDigits = (ball: number) => Math.floor(ball / 10) + (ball % 10);

const colours: Shapes<number> = {
  红: (ball) => findColour(ball) === '红',
  绿: (ball) => findColour(ball) === '绿',
  蓝: (ball) => findColour(ball) === '蓝',
};
const waves = Object.fromEntries(
  Object.entries(colours).map(([text, isColour]) => [`${text}波`, isColour]),
);

/** The number 49 returns the stake. */
const exceptLast = (shapes: Shapes<number>): Shapes<number> =>
  Object.fromEntries(
    Object.entries(shapes).map(([text, isShape]) => [
      text,
      (ball) => (ball === 49 ? undefined : isShape(ball)),
    ]),
  );

const sides = sizeAndParity(25);
/**
 * exceptLast has to wrap the finished table. joinShapes turns an undefined answer into false, so
 * if it were applied to shapes that already except 49, 大单 would lose at 49 instead of returning
 * the stake.
 */
const mixed = exceptLast({
  ...sides,
  ...joinShapes(sides, ['大单', '小单', '大双', '小双']),
  和大: (ball) => sumDigits(ball) >= 7,
  和小: (ball) => sumDigits(ball) < 7,
  和单: (ball) => sumDigits(ball) % 2 === 1,
  和双: (ball) => sumDigits(ball) % 2 === 0,
  尾大: (ball) => ball % 10 >= 5,
  尾小: (ball) => ball % 10 < 5,
});

/**
 * joinShapes splits a text such as 红大单 into single characters, so each part needs a one-character
 * key. The texts run through all shapes of red, then green, then blue. Eight of the 48 numbers
 * that count are 红单, hence its odds of 6.
 */
const inColours = (shapes: readonly string[]) =>
  exceptLast(
    joinShapes(
      { ...sides, ...colours },
      ['红', '绿', '蓝'].flatMap((colour) => shapes.map((shape) => colour + shape)),
    ),
  );

const ballAt = (place: number) => (balls: readonly string[]) => Number(balls[place]);
const special = ballAt(6);

/**
 * Balls with the same sign count once, so the size of the set is the number of different signs.
 */
const listAnimals = ({ balls, animalOf }: Result, places: readonly number[]) =>
  new Set(places.map((place) => animalOf(balls[place] ?? '')));

/** Wins if all signs of the bet were drawn. */
const hasAnimals =
  (places: readonly number[]): Judge =>
  ({ texts }, result) => {
    const drawn = listAnimals(result, places);
    return texts.every((text) => drawn.has(text));
  };

/**
 * Wins if the special ball's sign is in the bet or, with `isWanted` false, if it isn't. The number 49 returns the
 * stake.
 */
const isAmongAnimals =
  (isWanted: boolean): Judge =>
  ({ texts }, { balls, animalOf }) =>
    special(balls) === 49 ? 'back' : texts.includes(animalOf(balls[6] ?? '')) === isWanted;

/**
 * The loop also makes 头5 to 头9, which no ball up to 49 matches. 尾0 has only four balls, 10 to 40,
 * and so pays 12.25 rather than 9.8.
 */
const tails = Object.fromEntries(
  [0, 1, 2, 3, 4, 5, 6, 7, 8, 9].flatMap((digit) => [
    [`尾${digit}`, (ball: number) => ball % 10 === digit],
    [`头${digit}`, (ball: number) => Math.floor(ball / 10) === digit],
  ]),
);

/**
 * Looks at all seven balls, including the special one. 07 and 27 both satisfy 尾7.
 */
const hasTails: Judge = ({ texts }, { balls }) =>
  texts.every((text) => balls.some((ball) => text === `尾${Number(ball) % 10}`));

const countAnimals: Shapes<number> = {
  '234肖': (count) => count <= 4,
  '5肖': (count) => count === 5,
  '6肖': (count) => count === 6,
  '7肖': (count) => count === 7,
  总肖单: (count) => count % 2 === 1,
  总肖双: (count) => count % 2 === 0,
};

/** The colour of most balls, or 和局 if two colours lead equally. */
const findLeadingWave = (balls: readonly string[]) => {
  const drawn = balls.map((ball) => findColour(Number(ball)));
  const counts = ['红', '绿', '蓝'].map((colour) => drawn.filter((one) => one === colour).length);
  const most = Math.max(...counts);
  // The first and last index of the highest count differ when it occurs twice: 3, 3, 1 gives 0 and
  // 1, so 和局, while 4, 2, 1 gives 红波.
  return counts.indexOf(most) === counts.lastIndexOf(most)
    ? `${['红', '绿', '蓝'][counts.indexOf(most)]}波`
    : '和局';
};

/**
 * The sides form three pairs that split the twelve signs in halves, so at any special ball but 49
 * one side of each pair wins.
 */
const animalSides: Readonly<Record<string, string>> = {
  特天肖: '兔马猴猪牛龙',
  特地肖: '鼠虎蛇羊鸡狗',
  特前肖: '鼠牛虎兔龙蛇',
  特后肖: '马羊猴鸡狗猪',
  特家肖: '羊马牛猪狗鸡',
  特野肖: '猴蛇龙兔虎鼠',
};

/**
 * Seven different balls add up to 28 to 322, with 175 in the middle. It counts as large, and no
 * total returns the stake.
 */
const totals: Shapes<number> = {
  总大: (total) => total >= 175,
  总小: (total) => total < 175,
  总单: (total) => total % 2 === 1,
  总双: (total) => total % 2 === 0,
};

/**
 * A text found in animalSides becomes a bet on its six signs and returns the stake at 49. Other
 * texts are judged by the total of all balls.
 */
const twoSides: Judge = (bet, result) => {
  const [text = ''] = bet.texts;
  const side = animalSides[text];
  return side
    ? isAmongAnimals(true)({ ...bet, texts: [...side] }, result)
    : hasShape(totals, sum)(bet, result);
};

/**
 * Leaves out the special ball, so that the judges for two and three numbers can treat it
 * separately.
 */
const countRegular = ({ texts }: { readonly texts: readonly string[] }, { balls }: Result) =>
  texts.filter((text) => balls.slice(0, 6).includes(text)).length;

/** Two of three numbers win the first prize, all three the second. */
const twoOfThree: Judge = (bet, result) =>
  ([undefined, undefined, 'first', 'second'] as const)[countRegular(bet, result)];

/**
 * One number must be the special ball and the other a regular one. A pair of two regular balls
 * doesn't win here; lm_ezt gives it the second prize before it asks this judge.
 */
const hasSpecial: Judge = (bet, result) =>
  bet.texts.includes(result.balls[6] ?? '') && countRegular(bet, result) === 1;

const isAbsent: Judge = ({ texts }, { balls }) => !texts.some((text) => balls.includes(text));

/** The same rule for groups of two to five texts. */
const groups = (names: readonly string[], judge: Judge, odds: readonly Odds[]): Rules =>
  Object.fromEntries(
    names.map((name, index) => [
      `lxlw_${name}`,
      [everyGroup(index + 2, all), judge, odds[index] ?? 0],
    ]),
  );

/**
 * findBarOdds picks between the two by the sign of the current year. For one ball they are 49 / 4
 * = 12.25 and 49 / 5 = 9.8.
 */
const byAnimal = (animal: number, yearAnimal: number) => ({ animal, yearAnimal });

/**
 * In the order red, green, blue: 49 / 17 and twice 49 / 16.
 */
const waveOdds = [2.882, 3.063, 3.063];

const mixedOdds = [2, 2, 2, 2, 2, 2, 2, 2, 2, 2, 4, 4, 4, 4];

/** The odds for five to twelve numbers of which none may be drawn. */
const absentOdds = {
  wbz: 2.242,
  lbz: 2.666,
  qbz: 3.184,
  bbz: 3.821,
  jbz: 4.608,
  sbz: 5.585,
  sybz: 6.807,
  sebz: 8.344,
};

/**
 * In hx_z and hx_bz the index of the odds is the number of chosen signs less one: two signs pay 12
 * / 2 = 6 if wanted and 12 / 10 = 1.2 if unwanted. The `|| 12` avoids a division by zero at the
 * last index. Their places are empty because the judge reads the special ball itself. The odds of
 * lm_sze and lm_ezt are for the first prize; readSelection adds those for the second. In zxbz the
 * index plus 5 is the exact number of texts, from 5 to 12.
 */
export const markSixRules: Rules = {
  txzxyxzx_tx: [eachBar, hasAnimals([6]), byAnimal(12.25, 9.8)],
  txzxyxzx_zx: [eachBar, hasAnimals(regular), byAnimal(2.395, 2.019)],
  txzxyxzx_yx: [eachBar, hasAnimals(all), byAnimal(2.12, 1.805)],
  txzxyxzx_zhongx: [
    eachBar,
    hasShape(countAnimals, (_, _bet, result) => listAnimals(result, all).size),
    [16.6, 3.25, 2.18, 5.8, 2.07, 1.93],
  ],
  tm_dm: [everyGroup(1, [6]), isIncluded, 49],
  tm_hh: [eachBar, hasShape(mixed, special), mixedOdds],
  sb_qsb: [
    eachBar,
    ({ texts: [text] }, { balls }) => text === findLeadingWave(balls),
    [3.43, 3.97, 3.97, 4.9],
  ],
  sb_tmsb: [eachBar, hasShape(waves, special), waveOdds],
  sb_tmbb: [
    eachBar,
    hasShape(inColours(['单', '双', '大', '小']), special),
    [6, 5.333, 6.857, 4.8, 6, 6.857, 6, 6.857, 6, 6, 5.333, 6.857],
  ],
  sb_tmbbb: [
    eachBar,
    hasShape(inColours(['大单', '大双', '小单', '小双']), special),
    [16, 12, 9.6, 9.6, 12, 12, 12, 16, 9.6, 12, 16, 12],
  ],
  hx_z: [
    wholeRow(2, animals.length - 1, []),
    isAmongAnimals(true),
    animals.map((_, index) => 12 / (index + 1)),
  ],
  hx_bz: [
    wholeRow(2, animals.length - 2, []),
    isAmongAnimals(false),
    animals.map((_, index) => 12 / (11 - index || 12)),
  ],
  zm_zhengma: [everyGroup(1, regular), isIncluded, 8.167],
  ...Object.fromEntries(
    regular.map((place) => [
      `zm_zm${place + 1}`,
      [
        eachBar,
        hasShape({ ...mixed, ...waves }, ballAt(place)),
        [2, 2, 2, 2, 2, 2, 2, 2, 2, 2, ...waveOdds],
      ],
    ]),
  ),
  tws_tmtws: [
    eachBar,
    hasShape(tails, special),
    [12.25, ...Array(9).fill(9.8), 5.444, 4.9, 4.9, 4.9, 4.9],
  ],
  tws_zmtws: [eachBar, hasTails, [2.12, ...Array(9).fill(1.805)]],
  ...groups(['elx', 'slx', 'silx', 'wlx'], hasAnimals(all), [
    byAnimal(4.84, 4.1),
    byAnimal(12.3, 10.3),
    byAnimal(36, 29.6),
    byAnimal(127, 103),
  ]),
  ...groups(['ewp', 'swp', 'siwp', 'wwp'], hasTails, [4.1, 8.7, 20.8, 59]),
  lm_siqz: [everyGroup(4, regular, 10), isIncluded, 14125],
  lm_sqz: [everyGroup(3, regular, 10), isIncluded, 921],
  lm_sze: [everyGroup(3, regular, 7), twoOfThree, 25],
  lm_eqz: [everyGroup(2, regular, 7), isIncluded, 78.4],
  lm_ezt: [
    everyGroup(2, all, 7),
    (bet, result) => (countRegular(bet, result) === 2 ? 'second' : hasSpecial(bet, result)),
    113,
  ],
  lm_tc: [everyGroup(2, all, 7), hasSpecial, 196],
  ...Object.fromEntries(
    Object.entries(absentOdds).map(([name, odds], index) => [
      `zxbz_${name}`,
      [wholeRow(index + 5, index + 5, all), isAbsent, odds],
    ]),
  ),
  liangmian_xm: [eachBar, twoSides, 2],
};
