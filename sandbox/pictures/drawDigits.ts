import { encodePng } from './png';

/** Each digit as five rows of three pixels. A row is a binary number. */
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

/** Draws digits as a picture code. */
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
