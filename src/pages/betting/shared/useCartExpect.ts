import type { PrepareOrder } from '../../../domain/bets/PrepareOrder';
import { removeFromCart } from '../../../services/betting/removeFromCart';
import { isSubmitting } from '../../../services/betting/submitOrders';
import { PrepareOrderListAction } from '../../../store/slices/prepareOrderList';
import { store } from '../../../store/store';
import { useObservable } from '../../../store/useObservable';
import { AidSubmitOrder } from './AidSubmitOrder';
import { useNextExpect } from './useNextExpect';

/** Puts orders of the cart on their present draws. */
const redate = (orders: readonly PrepareOrder[]) => {
  const expects = new Map(orders.map(({ localId, expect }) => [localId, expect]));
  const cart = store.getState().prepareOrderList.map((order) => ({
    ...order,
    expect: expects.get(order.localId) ?? order.expect,
  }));
  store.dispatch(PrepareOrderListAction({ type: 'set', data: cart }));
};

/**
 * Asks, when a draw has closed over orders that lie in the cart, whether they are to wait for the next one. Else they go,
 * and `onRemoved` follows.
 */
export const useCartExpect = (orders: readonly PrepareOrder[], onRemoved: () => void) => {
  useNextExpect(orders, {
    isPaused: useObservable(isSubmitting),
    ask: (nextOrders) =>
      AidSubmitOrder.showDialogBetToNextExpect({
        okPressed: () => redate(nextOrders),
        canclePressed() {
          removeFromCart(orders.filter((order, index) => order !== nextOrders[index]));
          onRemoved();
        },
      }),
  });
};
