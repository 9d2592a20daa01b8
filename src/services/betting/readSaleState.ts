import { serverNow } from '../../device/serverClock';
import type { SaleState } from '../../domain/bets/findBetRefusal';
import { store } from '../../store/store';

/** Returns everything that decides whether a lottery takes bets now. */
export const readSaleState = (lotteryId: number, playModeBonusLoaded: boolean): SaleState => {
  const draws = store.getState().currentPreviousExpectDataMap[lotteryId];
  return {
    currentExpect: draws?.currentResultPlan?.expect,
    playModeBonusLoaded,
    betStartTime: draws?.currentResultPlan?.betStartTime,
    serverNow: serverNow(),
    lastExpectOfDay: draws?.previousResultPlan?.lastExpect ?? false,
    lotteryStateCode: draws?.lotteryInfo?.state?.code ?? 1,
  };
};
