import { debugLog } from '../../device/debugLog';
import { tabTexts } from '../../device/tabTexts';
import { followOrder } from '../../domain/bets/followOrder';
import { PrepareOrder } from '../../domain/bets/PrepareOrder';
import { parseJson } from '../../domain/json/parseJson';
import { asListOf, asMap, readText } from '../../domain/json/read';
import { SharedOrder } from '../../domain/orders/SharedOrder';
import { PrepareOrderListAction } from '../../store/slices/prepareOrderList';
import { store } from '../../store/store';
import { lotteries } from '../lottery/lotteries';
import { cartKey } from './keepCart';
import { loadPricedPlayModes } from './loadPricedPlayModes';

const restoreOrder = async (shared: SharedOrder) => {
  const lottery = lotteries.find(shared.lotteryId);
  const order = lottery && followOrder(lottery, await loadPricedPlayModes(lottery.id), shared);
  return order && PrepareOrder.clone(order);
};

const readCart = (text: string) => {
  try {
    const cart = asMap(parseJson(text));
    const orders = asListOf(SharedOrder.fromJson)(cart.orders ?? null);
    return { owner: readText(cart, 'owner'), orders };
  } catch {
    return { orders: [] };
  }
};

/** Restores the cart of the same member after a reload for a new release, at the present odds. */
export const restoreCart = async () => {
  const text = tabTexts.find(cartKey);
  if (!text) return;
  const { owner, orders } = readCart(text);
  const isOwn = () => owner === undefined || owner === store.getState().cartOwner;
  // If the start couldn't restore the login at once, the owner is a visitor at first.
  if (!isOwn()) return;
  tabTexts.keep(cartKey, '');
  for (const [index, shared] of orders.entries()) {
    if (!isOwn()) return;
    try {
      const order = await restoreOrder(shared);
      // Another member may have logged in meanwhile.
      if (order && isOwn()) store.dispatch(PrepareOrderListAction({ type: 'add', data: order }));
    } catch {
      debugLog('the odds for the cart could not be loaded');
      // The next betting page tries again.
      tabTexts.keep(cartKey, JSON.stringify({ owner, orders: orders.slice(index) }));
      return;
    }
  }
};
