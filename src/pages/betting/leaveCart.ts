import { isBeingBought } from '../../services/betting/submitOrders';
import { PrepareOrderListAction } from '../../store/slices/prepareOrderList';
import { store } from '../../store/store';
import { openNotice } from './shared/openNotice';

/** Continues at once if the cart is empty or already being bought, otherwise only if the user agrees to clear it. */
export const leaveCart = (goOn: () => void) => {
  if (store.getState().prepareOrderList.every(isBeingBought)) {
    goOn();
    return;
  }
  openNotice({
    title: '是否继续?',
    body: '该操作会清空购物篮里的注单',
    cancleText: '取消',
    okPressed: () => {
      store.dispatch(PrepareOrderListAction({ type: 'clear' }));
      goOn();
    },
  });
};
