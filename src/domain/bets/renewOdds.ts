import type { PlayMode } from '../playmodes/PlayMode';
import { followOrder } from './followOrder';
import { PrepareOrder } from './PrepareOrder';

/** The order at the odds of these play modes. It stays the same where they are its own, or where it isn't offered. */
export const renewOdds = (order: PrepareOrder, playModes: readonly PlayMode[]): PrepareOrder => {
  const anew = followOrder(order.lotteryInfo, playModes, {
    ...order,
    playMode: order.bettingPlayMode,
    subPlayModeCode: order.bettingSubPlayModeCode,
    unitMoney: '',
  });
  if (!anew || JSON.stringify(anew.bonusList) === JSON.stringify(order.bonusList)) return order;
  return PrepareOrder.clone({ ...order, bonusList: anew.bonusList });
};
