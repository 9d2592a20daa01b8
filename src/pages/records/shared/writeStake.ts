import type { Money } from '../../../domain/money/Money';
import type { TonedText } from '../../../ui/rows/Toned';

/** An amount paid: "-20.00元". */
export const writeStake = ({ amount }: Money): TonedText => ({ text: `-${amount}元`, tone: 'out' });
