import type { Shapes } from './judge';

const isRun = (digits: readonly number[]) =>
  digits.some((start) => digits.every((_, step) => digits.includes((start + step) % 10)));

const countEqual = (digits: readonly number[]) =>
  [...new Set(digits)]
    .map((digit) => digits.filter((other) => other === digit).length)
    .sort((a, b) => b - a)
    .join('');

const nameThree = (digits: readonly number[]) => {
  const equal = countEqual(digits);
  if (equal === '3') return '豹子';
  if (equal === '21') return '对子';
  if (isRun(digits)) return '顺子';
  return digits.some((digit) => digits.includes((digit + 1) % 10)) ? '半顺' : '杂六';
};

const fiveNames: Readonly<Record<string, string>> = {
  5: '五条',
  41: '四条',
  32: '葫芦',
  311: '三条',
  221: '两对',
  2111: '一对',
};

const nameFive = (digits: readonly number[]) =>
  fiveNames[countEqual(digits)] ?? (isRun(digits) ? '顺子' : '散号');

/** If any three digits add up to a multiple of 10, returns the last digit of the total, with 牛牛 as 10. Otherwise 0. */
const countBull = (digits: readonly number[]) => {
  const total = digits.reduce((sum, digit) => sum + digit, 0);
  const hasBull = digits.some((one, index) =>
    digits.slice(index + 1).some((other) => (total - one - other) % 10 === 0),
  );
  return hasBull ? total % 10 || 10 : 0;
};

const named = (names: readonly string[], name: (digits: readonly number[]) => string) =>
  Object.fromEntries(
    names.map((text) => [text, (digits: readonly number[]) => name(digits) === text]),
  );

export const threeDigits: Shapes<readonly number[]> = named(
  ['豹子', '顺子', '对子', '半顺', '杂六'],
  nameThree,
);

export const fiveDigits: Shapes<readonly number[]> = named(
  ['五条', '四条', '葫芦', '顺子', '三条', '两对', '一对', '散号'],
  nameFive,
);

const bulls = [
  '没牛',
  '牛一',
  '牛二',
  '牛三',
  '牛四',
  '牛五',
  '牛六',
  '牛七',
  '牛八',
  '牛九',
  '牛牛',
];

export const bullShapes: Shapes<readonly number[]> = {
  ...named(bulls, (digits) => bulls[countBull(digits)] ?? ''),
  牛大: (digits) => countBull(digits) >= 6,
  牛小: (digits) => countBull(digits) >= 1 && countBull(digits) <= 5,
  牛单: (digits) => countBull(digits) % 2 === 1,
  牛双: (digits) => countBull(digits) > 0 && countBull(digits) % 2 === 0,
};
