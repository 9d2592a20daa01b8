import { debugLog } from '../../device/debugLog';
import type { PrepareOrder } from '../../domain/bets/PrepareOrder';
import { planTrace, type TraceChoice } from '../../domain/trace/planTrace';
import { readTraceNumber, readTraceUnitPrice } from '../../domain/trace/traceEntries';
import { LotteryResultApi } from '../../server/apis/LotteryResultApi';
import { loadPricedPlayModes } from '../../services/betting/loadPricedPlayModes';
import { isBuyingBets } from '../../services/betting/submitOrders';
import { submitPlan } from '../../services/betting/submitPlan';
import { busyText } from '../../services/payments/Outcome';
import type { AppState } from '../../store/AppState';
import { createObservable } from '../../store/observable';
import { store } from '../../store/store';
import { showToast } from '../../ui/dialog/showToast';
import { AidSubmitOrder } from '../betting/shared/AidSubmitOrder';

export type Trace = ReturnType<typeof createTrace>;

/** The state and actions of a trace page, which bets on an order of the cart in several draws. */
export const createTrace = (initialOrder: PrepareOrder) => {
  let order = initialOrder;
  /** Returns the traced order as it is in the cart, which follows the odds. */
  const findOrder = ({ prepareOrderList }: Pick<AppState, 'prepareOrderList'>): PrepareOrder => {
    order = prepareOrderList.find(({ localId }) => localId === order.localId) ?? order;
    return order;
  };
  const lotteryId = order.lotteryInfo.id;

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

  /** Whether the odds are being checked before a purchase. */
  const isChecking = createObservable(false);

  const findCurrentDraw = () =>
    store.getState().currentPreviousExpectDataMap[lotteryId]?.currentResultPlan;

  /** Applies a choice as far as the limits allow, and shows which limits have changed it. */
  const change = (changes: Partial<TraceChoice>) => {
    const planned = planTrace(
      findOrder(store.getState()),
      store.getState().bettingConfig,
      { ...choice.get(), ...changes },
      { current: findCurrentDraw()?.shortExpect, last: lastShortExpect.get() },
    );
    choice.set(planned.choice);
    if (planned.messages.length > 0) showToast(planned.messages.join('，'), 'long');
    return planned;
  };

  /** Loads the present odds. Returns whether that succeeded. */
  const loadOdds = async () => {
    try {
      await loadPricedPlayModes(lotteryId);
      return true;
    } catch {
      debugLog('the odds of the plan are unknown');
      return false;
    }
  };

  /** Returns everything that the member confirms with "立即投注". */
  const readOffer = () => {
    const { plan, choice: limited } = change({});
    const { authInfo, prepareOrderList } = store.getState();
    return {
      plan,
      bought: limited,
      expect: findCurrentDraw()?.expect,
      stops: stops.get(),
      session: authInfo?.sid,
      // The cart may be bought meanwhile: the tap on "提交" can come right before this page opens.
      isInCart: prepareOrderList.includes(order),
    };
  };

  return {
    lotteryId,
    moneyUnitText: order.moneyUnitText,
    findOrder,
    loadOdds,
    choice,
    stops,
    lastShortExpect,
    isChecking,
    change,
    typeNumber: (text: string) => change({ traceNumber: readTraceNumber(text) }),
    typeUnitPrice: (text: string) => change({ traceUnitPrice: readTraceUnitPrice(text) }),

    /** Without it, a plan may be too long for the day, and the server refuses it. */
    async loadLastDraw() {
      try {
        const { shortExpect } = await LotteryResultApi.getLastLotteryExpect(lotteryId);
        lastShortExpect.set(shortExpect);
      } catch {
        debugLog('the last draw of the day is unknown');
      }
    },

    /**
     * Buys the shown plan, unless the user leaves the page before it is sent. `onBought` runs once the user has read that
     * it is placed, or may be.
     */
    async buy(onBought: () => void, isPageOpen: () => boolean) {
      if (!store.getState().isLogin) {
        AidSubmitOrder.showDialogGotoLogin();
        return;
      }
      // A purchase removes its order from the cart before it ends, so a second one wouldn't notice the change.
      if (isChecking.get() || isBuyingBets()) {
        showToast(busyText, 'long');
        return;
      }
      const confirmed = JSON.stringify(readOffer());
      // The server calculates the plan from its present odds.
      isChecking.set(true);
      const hasOdds = await loadOdds();
      isChecking.set(false);
      if (!isPageOpen()) return;
      if (!hasOdds) {
        showToast('赔率更新中，请稍后再试');
        return;
      }
      const offer = readOffer();
      const { plan, bought, expect } = offer;
      if (JSON.stringify(offer) !== confirmed) AidSubmitOrder.showNewOdds();
      else if (!expect) showToast('正在连接购彩中心，请稍后...');
      else if (bought.traceUnitPrice === 0) showToast('请输入金额');
      else if (plan && bought.traceNumber > 0)
        AidSubmitOrder.showOutcome(
          await submitPlan({
            order: { ...findOrder(store.getState()), expect },
            choice: bought,
            totalCost: plan.traceTotalCost,
            ...offer.stops,
          }),
          onBought,
        );
    },
  };
};
