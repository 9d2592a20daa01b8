import { debugLog } from '../../device/debugLog';
import { renewOdds } from '../../domain/bets/renewOdds';
import { PrepareOrderListAction } from '../../store/slices/prepareOrderList';
import { store } from '../../store/store';
import { loadPlayModes } from './loadPlayModes';

const getCart = () => store.getState().prepareOrderList;

/** Brings the cart's orders to the server's present odds. Gives whether any of them had others. */
export const renewCartOdds = async (): Promise<boolean> => {
  const lotteryIds = [...new Set(getCart().map(({ lotteryInfo }) => lotteryInfo.id))];
  try {
    const playModes = new Map(
      await Promise.all(lotteryIds.map(async (id) => [id, await loadPlayModes(id)] as const)),
    );
    const cart = getCart();
    const renewed = cart.map((order) =>
      renewOdds(order, playModes.get(order.lotteryInfo.id) ?? []),
    );
    if (renewed.every((order, index) => order === cart[index])) return false;
    store.dispatch(PrepareOrderListAction({ type: 'set', data: renewed }));
    return true;
  } catch {
    debugLog('the odds of the cart could not be renewed');
    return false;
  }
};
