import { Money } from '../../src/domain/money/Money';
import { Refusal } from '../protocol/Refusal';

/** Formats an amount in 元 with two decimals, or three if needed. */
export const decimal = (cent: number): string => (cent / 1000).toFixed(cent % 10 ? 3 : 2);

/** An amount as the server sends it. "cent" counts thousandths of a 元. */
export const money = (cent: number) => ({ cent, amount: decimal(cent) });

/** Parses a typed amount to thousandths. */
export const readAmount = (text: string): number => {
  if (!/^\d{1,9}(\.\d{1,2})?$/.test(text) || !Number(text))
    throw new Refusal('invalid_parameter', '请输入正确的金额');
  return Money.fromText(text).cent;
};
