import { useEffect, useState } from 'react';
import { useIsOpen, usePage } from '../../navigation/PageContext';
import type { PageArgs } from '../../navigation/Pages';
import { isBuyingBets } from '../../services/betting/submitOrders';
import { pendingPayments } from '../../services/payments/pay';
import { useAppState } from '../../store/useAppState';
import { useObservable } from '../../store/useObservable';
import { CheckBoxTitle } from '../../ui/form/CheckBoxTitle';
import { TabBar } from '../../ui/list/TabBar';
import { Page } from '../../ui/page/Page';
import { DrawStrip } from '../betting/shared/DrawStrip';
import { useCartExpect } from '../betting/shared/useCartExpect';
import styles from './AutoTrace.module.css';
import { createTrace } from './createTrace';
import { TraceChoices } from './TraceChoices';
import { TraceTable } from './TraceTable';
import { usePlannedTrace } from './usePlannedTrace';

const models = [
  { value: 'doubly', label: '翻倍追号' },
  { value: 'auto', label: '智能追号' },
] as const;

/** Bets on an order of the cart in several draws, starting with the current one. */
export const AutoTrace = ({ prepareOrder }: PageArgs<'AutoTrace'>) => {
  const page = usePage<'AutoTrace'>();
  const isOpen = useIsOpen();
  const [trace] = useState(() => createTrace(prepareOrder));
  const { choice, plan, messages, firstExpect, hasMixedOdds } = usePlannedTrace(trace);
  const { stopIfWon, stopIfJumpout } = useObservable(trace.stops);
  const isChecking = useObservable(trace.isChecking);
  const isBuying = isBuyingBets(useObservable(pendingPayments));
  const { lotteryInfo, bettingContent } = prepareOrder;

  useEffect(() => {
    trace.loadLastDraw();
    trace.loadOdds();
  }, [trace]);
  const orders = useAppState(({ prepareOrderList }) =>
    prepareOrderList.filter((order) => order.lotteryInfo.id === lotteryInfo.id),
  );
  useCartExpect(orders, page.close);

  return (
    <Page
      title={
        <TabBar
          look="switch"
          tabs={models}
          selected={choice.traceModel}
          onSelect={(traceModel) => trace.change({ traceModel })}
        />
      }
      footer={
        <div className={styles.bar}>
          <span>共{plan?.traceList.length ?? 0}期</span>
          <span>
            总投注<b>{(plan?.traceTotalCost ?? 0).toFixed(3)}</b>元
          </span>
          <button type="button" onClick={() => trace.buy(page.close, isOpen)}>
            {isChecking || isBuying ? '请稍后...' : '立即投注'}
          </button>
        </div>
      }
    >
      <div className={styles.content}>
        <DrawStrip lottery={lotteryInfo} />
        <TraceChoices trace={trace} choice={choice} hasMixedOdds={hasMixedOdds} />
        <p className={styles.bets}>
          投注号码: <b>{bettingContent}</b>
        </p>
        <TraceTable
          items={plan?.traceList ?? []}
          firstExpect={firstExpect}
          hasMixedOdds={hasMixedOdds}
          emptyText={messages.at(-1)}
        />
        <div className={styles.stops}>
          <CheckBoxTitle
            text="中奖停追"
            value={stopIfWon}
            onChanged={(value) => trace.stops.set({ stopIfWon: value, stopIfJumpout })}
          />
          <CheckBoxTitle
            text="跳开停追"
            value={stopIfJumpout}
            onChanged={(value) => trace.stops.set({ stopIfWon, stopIfJumpout: value })}
          />
        </div>
      </div>
    </Page>
  );
};
