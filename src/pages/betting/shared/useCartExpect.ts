import type { PrepareOrder } from '../../../domain/bets/PrepareOrder';
import { removeFromCart } from '../../../services/betting/removeFromCart';
import { isBuyingBets } from '../../../services/betting/submitOrders';
import { pendingPayments } from '../../../services/payments/pay';
import { PrepareOrderListAction } from '../../../store/slices/prepareOrderList';
import { store } from '../../../store/store';
import { useObservable } from '../../../store/useObservable';
import { AidSubmitOrder } from './AidSubmitOrder';
import { useNextExpect } from './useNextExpect';

/** Moves orders of the cart to other draws. */
const redate = (orders: readonly PrepareOrder[]) => {
  const expects = new Map(orders.map(({ localId, expect }) => [localId, expect]));
  const cart = store.getState().prepareOrderList.map((order) => ({
    ...order,
    expect: expects.get(order.localId) ?? order.expect,
  }));
  store.dispatch(PrepareOrderListAction({ type: 'set', data: cart }));
};

/**
 * When a draw closes, offers to move its orders in the cart to the next one. If the user declines, removes them and
 * calls `onRemoved`.
 */
export const useCartExpect = (orders: readonly PrepareOrder[], onRemoved: () => void) => {
  useNextExpect(orders, {
    isPaused: isBuyingBets(useObservable(pendingPayments)),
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
