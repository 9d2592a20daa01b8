import { encodePng } from './png';

/*
 * A QR code of version 3, error level L and mask 0: 29 dots wide, with 55 data and 15 error bytes. It holds up to 53
 * characters, enough for an authenticator's address.
 */
const size = 29;
const dataBytes = 55;
const errorBytes = 15;
const format = '111011111000100';

const exponents: number[] = [];
for (let value = 1, power = 0; power < 255; power++) {
  exponents.push(value);
  value = value < 128 ? value * 2 : (value * 2) ^ 0x11d;
}

const multiply = (a: number, b: number) =>
  a && b ? (exponents[(exponents.indexOf(a) + exponents.indexOf(b)) % 255] ?? 0) : 0;

/** The error bytes: the remainder of the data divided by the product of (x - 2^i). */
const computeErrorBytes = (data: readonly number[]): readonly number[] => {
  let divisor = [1];
  for (const root of exponents.slice(0, errorBytes))
    divisor = [...divisor, 0].map((value, at) => value ^ multiply(divisor[at - 1] ?? 0, root));
  const rest = [...data, ...Array<number>(errorBytes).fill(0)];
  data.forEach((_, at) => {
    const factor = rest[at] ?? 0;
    divisor.forEach((value, step) => {
      rest[at + step] = (rest[at + step] ?? 0) ^ multiply(value, factor);
    });
  });
  return rest.slice(data.length);
};

const toBits = (value: number, length: number) => value.toString(2).padStart(length, '0');

const writeBits = (text: string): string => {
  const bytes = [...Buffer.from(text)];
  const bits = `0100${toBits(bytes.length, 8)}${bytes.map((byte) => toBits(byte, 8)).join('')}0000`;
  const data = (bits.match(/.{8}/g) ?? []).map((byte) => Number.parseInt(byte, 2));
  while (data.length < dataBytes) data.push(data.length % 2 === bytes.length % 2 ? 0xec : 0x11);
  return [...data, ...computeErrorBytes(data)].map((byte) => toBits(byte, 8)).join('');
};

/** The fixed dots: corner squares, alignment square, timing lines and format. Undefined for data dots. */
const findFixedDot = (row: number, column: number): boolean | undefined => {
  const isRing = (distance: number) => distance !== 2 && distance !== 4;
  for (const [top, left] of [
    [3, 3],
    [3, size - 4],
    [size - 4, 3],
  ] as const) {
    const distance = Math.max(Math.abs(row - top), Math.abs(column - left));
    if (distance <= 4) return isRing(distance);
  }
  const small = Math.max(Math.abs(row - 22), Math.abs(column - 22));
  if (small <= 2) return small !== 1;
  if (row === 6) return column % 2 === 0;
  if (column === 6) return row % 2 === 0;
  if (row === size - 8 && column === 8) return true;
  const bit = [0, 1, 2, 3, 4, 5, 7, 8];
  if (column === 8 && row < 9) return format[14 - bit.indexOf(row)] === '1';
  if (row === 8 && column < 9) return format[bit.indexOf(column)] === '1';
  if (row === 8 && column >= size - 8) return format[14 - (size - 1 - column)] === '1';
  if (column === 8 && row >= size - 7) return format[size - 1 - row] === '1';
  return undefined;
};

/** Visits the data dots in pairs of columns from the right, alternately up and down. */
function* walk() {
  let isUpward = true;
  for (let right = size - 1; right > 0; right -= right === 8 ? 3 : 2) {
    for (let step = 0; step < size; step++) {
      const row = isUpward ? size - 1 - step : step;
      yield [row, right] as const;
      yield [row, right - 1] as const;
    }
    isUpward = !isUpward;
  }
}

export const drawQrCode = (text: string): string => {
  const dots = Array.from({ length: size }, (_, row) =>
    Array.from({ length: size }, (_, column) => findFixedDot(row, column)),
  );
  const bits = writeBits(text)[Symbol.iterator]();
  for (const [row, column] of walk()) {
    const line = dots[row];
    if (line && line[column] === undefined)
      line[column] = (bits.next().value === '1') !== ((row + column) % 2 === 0);
  }
  const margin = Array<boolean>(size + 8).fill(false);
  const side = [false, false, false, false];
  const rows = dots.map((row) => [...side, ...row.map(Boolean), ...side]);
  return encodePng([...side.map(() => margin), ...rows, ...side.map(() => margin)], 5);
};
