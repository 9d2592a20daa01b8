import { asText, member, orElse } from '../json/read';

/**
 * Reads a sum in 元: texts as sent, numbers with two decimals, a missing one as 0.00. Thousandths are kept, so that
 * adding several sums doesn't lose a 分.
 */
export const readTotal = orElse(
  member((total) =>
    typeof total === 'number' ? total.toFixed(3).replace(/0$/, '') : asText(total),
  ),
  '0.00',
);
