import type { PrepareOrder } from '../../domain/bets/PrepareOrder';
import { PrepareOrderListAction } from '../../store/slices/prepareOrderList';
import { store } from '../../store/store';

/** Removes orders from the cart by their local ids. */
export const removeFromCart = (orders: readonly PrepareOrder[]) => {
  const ids = orders.map(({ localId }) => localId);
  const cart = store.getState().prepareOrderList;
  const rest = cart.filter(({ localId }) => !ids.includes(localId));
  if (rest.length < cart.length)
    store.dispatch(PrepareOrderListAction({ type: 'set', data: rest }));
};
