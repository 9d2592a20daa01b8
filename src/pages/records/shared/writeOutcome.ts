import type { Money } from '../../../domain/money/Money';
import type { TonedText } from '../../../ui/rows/Toned';

/** The result of a bet, with the provider's sign: "输-3.50元". */
export const writeOutcome = ({ cent, amount }: Money): TonedText =>
  cent > 0 ? { text: `赢${amount}元`, tone: 'won' } : { text: `输${amount}元`, tone: 'out' };
