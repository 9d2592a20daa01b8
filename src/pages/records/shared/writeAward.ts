/*
 * Words the state of a lottery order, and its award once the state code is 1.
 */
import type { LotteryOrder } from '../../../domain/orders/LotteryOrder';
import type { TonedText } from '../../../ui/rows/Toned';

/** The state of a lottery bet, with its win. */
export const writeAward = (
  { state, awardResult }: Pick<LotteryOrder, 'state' | 'awardResult'>,
  amount: string,
): TonedText => {
  if (state.code !== 1) return { text: state.descrip, tone: 'open' };
  const { code, descrip } = awardResult;
  // An empty amount drops the whole clause. With "19.60" the description is followed by
  // "，派彩19.60元".
  if (code === 1) return { text: `${descrip}${amount && `，派彩${amount}元`}`, tone: 'won' };
  if (code === 3)
    return { text: `${descrip}${amount && `，退回本金${amount}元`}`, tone: 'returned' };
  return { text: descrip, tone: 'quiet' };
};
