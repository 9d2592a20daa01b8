import type { TonedText } from '../../../ui/rows/Toned';

/** An amount paid: "-20.00元". Empty if the server hasn't sent it. */
export const writeStake = (amount: string): TonedText => ({
  text: amount && `-${amount}元`,
  tone: 'out',
});
