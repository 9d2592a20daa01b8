import { PrepareOrderListAction } from '../../store/slices/prepareOrderList';
import { store } from '../../store/store';
import { openNotice } from './shared/openNotice';

/** Goes on at once when the cart is empty, else only if the user gives up what it holds. */
export const leaveCart = (goOn: () => void) => {
  if (store.getState().prepareOrderList.length === 0) {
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
