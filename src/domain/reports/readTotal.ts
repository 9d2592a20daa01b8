import { asText, member, orElse } from '../json/read';

/**
 * A sum in 元: texts as they were sent, numbers with two decimals, 0.00 where there is none. A thousandth stays, or else
 * what is added up of several sums could be a whole 分 beside the truth.
 */
export const readTotal = orElse(
  member((total) =>
    typeof total === 'number' ? total.toFixed(3).replace(/0$/, '') : asText(total),
  ),
  '0.00',
);
