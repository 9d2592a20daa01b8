import { Money } from '../../src/domain/money/Money';
import { Refusal } from '../protocol/Refusal';

/** An amount as text in 元, with two decimals or, if it needs them, three. */
export const decimal = (cent: number): string => (cent / 1000).toFixed(cent % 10 ? 3 : 2);

/** An amount as the server writes it; "cent" counts thousandths of a 元. */
export const money = (cent: number) => ({ cent, amount: decimal(cent) });

/** The thousandths of an amount that a member has typed. */
export const readAmount = (text: string): number => {
  if (!/^\d{1,9}(\.\d{1,2})?$/.test(text) || !Number(text))
    throw new Refusal('invalid_parameter', '请输入正确的金额');
  return Money.fromText(text).cent;
};
