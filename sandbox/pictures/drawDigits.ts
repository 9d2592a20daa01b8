import { encodePng } from './png';

/** Each digit as five rows of three dots, a row being the number that its dots write in binary. */
const glyphs = [
  '75557',
  '26227',
  '71747',
  '71717',
  '55711',
  '74717',
  '74757',
  '71111',
  '75757',
  '75717',
];

/** Digits as a picture for people to read. */
export const drawDigits = (digits: string): string => {
  const rows = [0, 1, 2, 3, 4].map((row) =>
    [...digits].flatMap((digit) => {
      const dots = Number(glyphs[Number(digit)]?.[row]);
      return [false, (dots & 4) > 0, (dots & 2) > 0, (dots & 1) > 0];
    }),
  );
  const margin = rows[0]?.map(() => false) ?? [];
  return encodePng(
    [margin, ...rows, margin].map((row) => [...row, false]),
    6,
  );
};
