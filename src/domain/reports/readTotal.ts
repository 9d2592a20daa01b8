import type { JsonMap } from '../json/parseJson';
import { asText, member } from '../json/read';

const readSentTotal = member((total) =>
  typeof total === 'number' ? total.toFixed(2) : asText(total),
);

/** A sum in 元: texts as they were sent, numbers with two decimals, 0.00 where there is none. */
export const readTotal = (map: JsonMap, key: string): string => readSentTotal(map, key) ?? '0.00';
