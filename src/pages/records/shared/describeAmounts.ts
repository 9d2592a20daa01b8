import type { RecordTexts } from '../../../ui/rows/RecordRow';
import type { Tone } from '../../../ui/rows/Toned';

export type Amount = readonly [label: string, money: string | undefined, tone: Tone];

/** Amounts line by line; what the server leaves out has no line. */
export const describeAmounts = (amounts: readonly Amount[]): NonNullable<RecordTexts['notes']> =>
  amounts.flatMap(([label, money, tone]) =>
    money === undefined ? [] : [['', { text: `${label}${money}元`, tone }] as const],
  );
