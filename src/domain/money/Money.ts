import type { Json } from '../json/parseJson';
import {
  asMap,
  member,
  orElse,
  readFigure,
  readTolerantInteger,
  UnexpectedJsonError,
} from '../json/read';

/** An amount in 元. `cent` counts thousandths: 1 元 is 1000. */
export interface Money {
  readonly cent: number;
  readonly value: number;
  readonly amount: string;
  readonly printString: string;
}

const formatShort = (value: number) => {
  if (value > 100_000_000) return `${(value / 100_000_000).toFixed(2)}亿`;
  if (value > 10_000) return `${(value / 10_000).toFixed(2)}万`;
  return value.toFixed(2);
};

const buildMoney = (cent: number, value: number): Money => ({
  cent,
  value,
  amount: value.toFixed(2),
  printString: formatShort(value),
});

export const Money = {
  zero: buildMoney(0, 0),

  fromCent: (cent: number): Money => buildMoney(cent, cent / 1000),

  /** Parses a decimal text. The point is moved within the text, so that 2.01 is exactly 2010 thousandths. */
  fromText(text: string): Money {
    const [, sign, whole, fraction = ''] =
      /^([-+]?)(?=\.?\d)(\d*)(?:\.(\d*))?$/.exec(text.trim()) ?? [];
    if (whole === undefined) throw new RangeError('not an amount');
    const value = Number(`${sign}${whole}.${fraction}`) + 0;
    const cent = Number(`${sign}${whole}${fraction.slice(0, 3).padEnd(3, '0')}`) + 0;
    return buildMoney(cent, value);
  },

  /** Takes "cent" and "amount" as sent by the server. */
  fromJson(json: Json): Money {
    const map = asMap(json);
    const cent = readTolerantInteger(map, 'cent');
    const amount = String(map.amount ?? '');
    const value = Number(amount);
    if (!amount.trim() || amount.length > 30 || !Number.isFinite(value))
      throw new UnexpectedJsonError('amount', 'an amount');
    return { cent, value, amount, printString: formatShort(value) };
  },
};

export const readMoney = member(Money.fromJson);

/** Reads an amount for display only, as text in 元. A missing one is empty. */
export const readAmount = orElse(
  member((money) => readFigure(asMap(money), 'amount')),
  '',
);

/** Reads an amount in the records of outside games. A missing one is 0.00. */
export const readSum = orElse(readMoney, Money.zero);
