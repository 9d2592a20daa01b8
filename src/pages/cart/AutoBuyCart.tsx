import { useEffect, useEffectEvent } from 'react';
import { formatDecimal } from '../../domain/bets/formatDecimal';
import { PrepareOrder } from '../../domain/bets/PrepareOrder';
import { usePage } from '../../navigation/PageContext';
import type { PageArgs } from '../../navigation/Pages';
import { RouteHelper } from '../../navigation/RouteHelper';
import { renewCartOdds } from '../../services/betting/renewCartOdds';
import { isBuyingBets } from '../../services/betting/submitOrders';
import { busyText } from '../../services/payments/Outcome';
import { pendingPayments } from '../../services/payments/pay';
import { eventBus } from '../../store/eventBus';
import { RandomOneBetEvent } from '../../store/events/RandomOneBetEvent';
import { PrepareOrderListAction } from '../../store/slices/prepareOrderList';
import { store } from '../../store/store';
import { useAppState } from '../../store/useAppState';
import { useObservable } from '../../store/useObservable';
import { Button } from '../../ui/Button';
import { showToast } from '../../ui/dialog/showToast';
import { Icon } from '../../ui/Icon';
import { iconRandom } from '../../ui/icons/betting';
import { iconPlus } from '../../ui/icons/common';
import { Page } from '../../ui/page/Page';
import { AidSubmitOrder } from '../betting/shared/AidSubmitOrder';
import { BettingBar } from '../betting/shared/BettingBar';
import { DrawStrip } from '../betting/shared/DrawStrip';
import { useCartExpect } from '../betting/shared/useCartExpect';
import styles from './AutoBuyCart.module.css';
import { CartOrder } from './CartOrder';

/** The cart. Its orders can belong to several lotteries; the page is opened for one of them. */
export const AutoBuyCart = ({ lottery }: PageArgs<'AutoBuyCart'>) => {
  const page = usePage<'AutoBuyCart'>();
  const cart = useAppState((state) => state.prepareOrderList);
  const isBuying = isBuyingBets(useObservable(pendingPayments));
  const { totalCount, totalMoney } = PrepareOrder.sum(cart);

  const leaveWhenEmpty = () => {
    if (store.getState().prepareOrderList.length === 0) page.close();
  };
  useCartExpect(cart, leaveWhenEmpty);

  const renewOdds = async () => {
    if (await renewCartOdds()) AidSubmitOrder.showNewOdds();
  };
  const renewAtStart = useEffectEvent(renewOdds);
  useEffect(() => void renewAtStart(), []);

  /** While the cart is being bought, its orders can't be removed or traced. */
  const unlessBuying = (change: () => void) => {
    if (isBuying) showToast(busyText, 'long');
    else change();
  };

  const trace = async (prepareOrder: PrepareOrder) => {
    if (!store.getState().isLogin) {
      AidSubmitOrder.showDialogGotoLogin();
      return;
    }
    await RouteHelper.pushWidget('AutoTrace', { prepareOrder });
    leaveWhenEmpty();
  };

  const buy = async () => {
    const outcome = await AidSubmitOrder.submitButtonClickHandler(
      cart.map((order, indexInOrderList) => ({ ...order, indexInOrderList })),
      leaveWhenEmpty,
    );
    // The server refuses odds that have changed.
    if (outcome.kind === 'refused') renewOdds();
  };

  return (
    <Page
      footer={
        <BettingBar
          sum={`${totalCount}注 ${formatDecimal(totalMoney)}元`}
          look="orange"
          left={{
            text: '清空',
            onPress: () =>
              unlessBuying(() => store.dispatch(PrepareOrderListAction({ type: 'clear' }))),
          }}
          right={{ text: isBuying ? '请稍候' : '提交', onPress: buy }}
        />
      }
    >
      <DrawStrip lottery={lottery} />
      <div className={styles.ways}>
        <Button look="outlined" onClick={() => page.close()}>
          <Icon path={iconPlus} size={60} />
          继续选号
        </Button>
        <Button
          look="outlined"
          onClick={() => eventBus.post(new RandomOneBetEvent(lottery.id, lottery.code))}
        >
          <Icon path={iconRandom} size={60} />
          机选一注
        </Button>
      </div>
      <ul className={styles.orders}>
        {cart.map((order, index) => (
          <CartOrder
            key={order.localId}
            order={order}
            isOfOtherLottery={order.lotteryInfo.id !== lottery.id}
            onTrace={() => unlessBuying(() => trace(order))}
            onDelete={() =>
              unlessBuying(() =>
                store.dispatch(PrepareOrderListAction({ type: 'del', data: index })),
              )
            }
          />
        ))}
      </ul>
    </Page>
  );
};
