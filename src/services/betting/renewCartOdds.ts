import { debugLog } from '../../device/debugLog';
import { store } from '../../store/store';
import { loadPricedPlayModes } from './loadPricedPlayModes';

const getCart = () => store.getState().prepareOrderList;

/** Updates the cart to the server's present odds. Returns whether the odds of any order have changed. */
export const renewCartOdds = async (): Promise<boolean> => {
  const before = getCart();
  const lotteryIds = [...new Set(before.map(({ lotteryInfo }) => lotteryInfo.id))];
  try {
    await Promise.all(lotteryIds.map(loadPricedPlayModes));
  } catch {
    debugLog('the odds of the cart could not be updated');
  }
  return getCart().some(({ localId, bonusList }) => {
    const known = before.find((order) => order.localId === localId);
    return known !== undefined && known.bonusList !== bonusList;
  });
};
