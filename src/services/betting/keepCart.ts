import { tabTexts } from '../../device/tabTexts';
import { store } from '../../store/store';

export const cartKey = 'cart';

/** Stores the cart for `restoreCart`, in a form that the next release can read too. */
export const keepCart = () => {
  const { prepareOrderList, cartOwner } = store.getState();
  // The cart that an earlier reload has stored may not be restored yet.
  if (prepareOrderList.length === 0) return;
  const orders = prepareOrderList.map((order) => ({
    lotteryId: order.lotteryInfo.id,
    expect: order.expect,
    subPlayModeCode: order.bettingSubPlayModeCode,
    playMode: order.bettingPlayMode,
    bettingContent: order.bettingContent,
    totalCount: order.totalCount,
    userBonus: order.userBonusString,
    unitMoney: order.bettingEachMoney.toFixed(2),
    returnRatio: order.returnRatio,
  }));
  tabTexts.keep(cartKey, JSON.stringify({ owner: cartOwner, orders }));
};
