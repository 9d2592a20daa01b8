import { debugLog } from '../../device/debugLog';
import type { PrepareOrder } from '../../domain/bets/PrepareOrder';
import { planTrace, type TraceChoice } from '../../domain/trace/planTrace';
import { readTraceNumber, readTraceUnitPrice } from '../../domain/trace/traceEntries';
import { LotteryResultApi } from '../../server/apis/LotteryResultApi';
import { submitPlan } from '../../services/betting/submitPlan';
import { createObservable } from '../../store/observable';
import { store } from '../../store/store';
import { showToast } from '../../ui/dialog/showToast';
import { AidSubmitOrder } from '../betting/shared/AidSubmitOrder';

export type Trace = ReturnType<typeof createTrace>;

/** The state and actions of a trace page, which bets on an order of the cart in several draws. */
export const createTrace = (order: PrepareOrder) => {
  const choice = createObservable<TraceChoice>({
    traceModel: 'doubly',
    traceNumber: 0,
    traceDoubleTimes: 1,
    traceUnitPrice: order.unitMoneyCount,
    traceByPercent: true,
    traceMinWonPercent: 30,
    traceMinWonAmount: 30,
  });
  const stops = createObservable({ stopIfWon: true, stopIfJumpout: false });
  /** The short number of the last draw of the day. */
  const lastShortExpect = createObservable<string | undefined>(undefined);

  const findCurrentDraw = () =>
    store.getState().currentPreviousExpectDataMap[order.lotteryInfo.id]?.currentResultPlan;

  /** Applies a choice as far as the limits allow, and shows which limits have changed it. */
  const change = (changes: Partial<TraceChoice>) => {
    const planned = planTrace(
      order,
      store.getState().bettingConfig,
      { ...choice.get(), ...changes },
      { current: findCurrentDraw()?.shortExpect, last: lastShortExpect.get() },
    );
    choice.set(planned.choice);
    if (planned.messages.length > 0) showToast(planned.messages.join('，'), 'long');
    return planned;
  };

  return {
    order,
    choice,
    stops,
    lastShortExpect,
    change,
    typeNumber: (text: string) => change({ traceNumber: readTraceNumber(text) }),
    typeUnitPrice: (text: string) => change({ traceUnitPrice: readTraceUnitPrice(text) }),

    /** Without it, a plan may be too long for the day, and the server refuses it. */
    async loadLastDraw() {
      try {
        const { shortExpect } = await LotteryResultApi.getLastLotteryExpect(order.lotteryInfo.id);
        lastShortExpect.set(shortExpect);
      } catch {
        debugLog('the last draw of the day is unknown');
      }
    },

    /** Buys the shown plan. `onBought` runs once the user has read that it is placed, or may be. */
    async buy(onBought: () => void) {
      if (!store.getState().isLogin) {
        AidSubmitOrder.showDialogGotoLogin();
        return;
      }
      const { plan, choice: bought } = change({});
      const expect = findCurrentDraw()?.expect;
      if (!expect) showToast('正在连接购彩中心，请稍后...');
      else if (bought.traceUnitPrice === 0) showToast('请输入金额');
      else if (plan && bought.traceNumber > 0)
        AidSubmitOrder.showOutcome(
          await submitPlan({
            order: { ...order, expect },
            choice: bought,
            totalCost: plan.traceTotalCost,
            ...stops.get(),
          }),
          onBought,
        );
    },
  };
};
