/*
 * Shows one bet, with a button that cancels it while it is open and otherwise leads to a new bet.
 * The order handed over by the opening page is shown at once, and nothing is fetched until an
 * event or a pull asks for it. The rows, the share button and the bottom button all read the same
 * current `order`, so a reload changes them together.
 */
import { useState } from 'react';
import type { LotteryOrder } from '../../domain/orders/LotteryOrder';
import { DateUtil } from '../../domain/time/DateUtil';
import type { PageArgs } from '../../navigation/Pages';
import { RouterBuy } from '../../navigation/RouterBuy';
import { LotteryOrderApi } from '../../server/apis/LotteryOrderApi';
import { cancelOrder } from '../../services/betting/cancelOrder';
import { lotteries } from '../../services/lottery/lotteries';
import { createLoad } from '../../store/createLoad';
import { BetsChangedEvent } from '../../store/events/BetsChangedEvent';
import { BetsDrawnEvent } from '../../store/events/BetsDrawnEvent';
import { useEvent } from '../../store/useEvent';
import { useObservable } from '../../store/useObservable';
import { Button } from '../../ui/Button';
import { showToast } from '../../ui/dialog/showToast';
import { PulledPage } from '../../ui/page/PulledPage';
import { usePayment } from '../../ui/payment/usePayment';
import { InfoRows } from '../../ui/rows/InfoRows';
import { Toned, type TonedText } from '../../ui/rows/Toned';
import { useAction } from '../../ui/useAction';
import { DrawnNumbers } from './DrawnNumbers';
import styles from './LotteryOrderDetail.module.css';
import { ShareOrderButton } from './ShareOrderButton';

/**
 * Indexed by `awardResult.code`: 0 gives open, 1 won, 2 quiet and 3 returned, so the entries must
 * keep their order.
 */
const awardTones = ['open', 'won', 'quiet', 'returned'] as const;

/**
 * The award result is used only once the state code is 1; before that the state's own text is
 * shown. Code 0 is the open state, the same one that allows cancelling, and other codes turn
 * quiet. An award code outside the table, such as 4, falls back to quiet too.
 */
const describeState = ({ state, awardResult }: LotteryOrder): TonedText => {
  if (state.code !== 1) return { text: state.descrip, tone: state.code === 0 ? 'open' : 'quiet' };
  return { text: awardResult.descrip, tone: awardTones[awardResult.code] ?? 'quiet' };
};

/**
 * Rows that mean something only after the draw are tied to state code 1 through `isShown`. The
 * winnings are converted with `Number` before the comparison, because a text such as "0.00" would
 * count as true by itself and stress a row without a win.
 */
const listRows = (order: LotteryOrder) => {
  const isDrawn = order.state.code === 1;
  const { totalMoney, winningMoney, returnMoney } = order;
  return [
    { label: '订单号：', content: order.id, copyText: order.id },
    { label: '期数：', content: order.expect },
    { label: '返现：', content: returnMoney && `${returnMoney} 元`, isShown: isDrawn },
    { label: '赔率：', content: order.userBonus },
    {
      label: '派彩：',
      content: winningMoney && `${winningMoney} 元`,
      isLead: Number(winningMoney) > 0,
      isShown: isDrawn,
    },
    { label: '玩法：', content: order.playMode },
    { label: '投注数量：', content: `${order.quantity ?? 0} 注` },
    { label: '投注总额：', content: totalMoney && `${totalMoney} 元` },
    { label: '投注时间：', content: DateUtil.formatDateTimeFromMilliseconds(order.createdTime) },
    { label: '开奖号码：', content: <DrawnNumbers {...order} />, isShown: isDrawn },
    { label: '开奖状态：', content: <Toned {...describeState(order)} /> },
  ];
};

/** One bet in full. Shows the list's data until open bets change or the user pulls to refresh. */
export const LotteryOrderDetail = ({ order: known }: PageArgs<'LotteryOrderDetail'>) => {
  // The initializer runs once per mounted page. Creating the load directly in the render would
  // make a new one each time and lose its result.
  const [detail] = useState(() => createLoad<LotteryOrder>());
  // `known` fills in for as long as the load has no value.
  const { value: order = known, isLoading } = useObservable(detail.state);
  const reload = () => detail.run(() => LotteryOrderApi.getLotteryOrderDetail(known.id));
  // Tests the current `order` rather than `known`, so once a reload has brought a state other than
  // 0, later events cause no more requests.
  const renew = () => order.state.code === 0 && reload();
  useEvent(BetsChangedEvent, renew);
  useEvent(BetsDrawnEvent, renew);

  const refresh = useAction(async () => {
    const outcome = await reload();
    // `reload` reports a failure in its outcome. It is thrown here so that `useAction` learns of
    // it and can show the toast.
    if (outcome.status === 'failed') throw outcome.error;
  }, 'toast');

  // Only shows the server's message. The button below changes when an event or a pull has brought
  // the order's new state.
  const cancel = usePayment(() => cancelOrder(known.id), {
    onPlaced: ({ message }) => showToast(message),
    refusalBy: 'toast',
  });

  const buyAgain = () => {
    // An order without a lottery id is looked up as 0, and a lottery that isn't found ends in the
    // toast instead of a navigation.
    const lottery = lotteries.find(order.lotteryId ?? 0);
    if (lottery) RouterBuy.goLottery(lottery);
    else showToast('该彩票暂未开通');
  };

  return (
    <PulledPage
      isLoading={isLoading}
      onRefresh={refresh.run}
      right={<ShareOrderButton order={order} />}
    >
      <InfoRows rows={listRows(order)} title={order.lotteryName} />
      <InfoRows
        rows={Object.entries(order.bettingContentDetail).map(([row, selection]) => ({
          label: `${row}：`,
          content: String(selection),
        }))}
        title="投注详情"
      />
      <div className={styles.action}>
        {order.state.code === 0 ? (
          <Button isBig isBusy={cancel.isBusy} onClick={cancel.run}>
            取消投注
          </Button>
        ) : (
          <Button isBig onClick={buyAgain}>
            再来一注
          </Button>
        )}
      </div>
    </PulledPage>
  );
};
