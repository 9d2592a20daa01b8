import type { RecordTexts } from '../../../ui/rows/RecordRow';
import type { Tone } from '../../../ui/rows/Toned';

export type Amount = readonly [label: string, money: string | undefined, tone: Tone];

/** One line for each amount that the server has sent. */
export const describeAmounts = (amounts: readonly Amount[]): NonNullable<RecordTexts['notes']> =>
  amounts.flatMap(([label, money, tone]) =>
    money === undefined ? [] : [['', { text: `${label}${money}元`, tone }] as const],
  );
