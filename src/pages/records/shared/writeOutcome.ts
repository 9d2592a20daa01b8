import type { Money } from '../../../domain/money/Money';
import type { TonedText } from '../../../ui/rows/Toned';

/** What a bet brought; the amount keeps the sign that the provider gave it: "输-3.50元". */
export const writeOutcome = ({ cent, amount }: Money): TonedText =>
  cent > 0 ? { text: `赢${amount}元`, tone: 'won' } : { text: `输${amount}元`, tone: 'out' };
