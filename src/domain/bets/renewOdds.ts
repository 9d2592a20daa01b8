import type { PlayMode } from '../playmodes/PlayMode';
import { followOrder } from './followOrder';
import { PrepareOrder } from './PrepareOrder';

/**
 * Returns the order at the odds of these play modes. Returns the same object if the odds are equal, or if the bet isn't
 * offered.
 */
export const renewOdds = (order: PrepareOrder, playModes: readonly PlayMode[]): PrepareOrder => {
  const renewed = followOrder(order.lotteryInfo, playModes, {
    ...order,
    playMode: order.bettingPlayMode,
    subPlayModeCode: order.bettingSubPlayModeCode,
    unitMoney: '',
  });
  if (!renewed || JSON.stringify(renewed.bonusList) === JSON.stringify(order.bonusList))
    return order;
  return PrepareOrder.clone({ ...order, bonusList: renewed.bonusList });
};
