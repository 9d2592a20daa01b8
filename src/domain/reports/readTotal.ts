import { asText, member, orElse } from '../json/read';

/** A sum in 元: texts as they were sent, numbers with two decimals, 0.00 where there is none. */
export const readTotal = orElse(
  member((total) => (typeof total === 'number' ? total.toFixed(2) : asText(total))),
  '0.00',
);
