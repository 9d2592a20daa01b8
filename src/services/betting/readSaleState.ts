import { serverNow } from '../../device/serverClock';
import type { SaleState } from '../../domain/bets/findBetRefusal';
import { store } from '../../store/store';

/** Whether a lottery takes bets at this moment, as far as its draws in the store tell. */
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
