import { findLotteryFamily } from '../domain/lottery/LotteryFamily';
import type { LotteryInfo } from '../domain/lottery/LotteryInfo';
import { RouteHelper } from './RouteHelper';

/** Opens the betting page for a lottery. Does nothing for a lottery without one. */
export const RouterBuy = {
  goLottery: (lottery: LotteryInfo) => RouterBuy.goLotteryAdvance(lottery, false),

  goLotteryAdvance(lottery: LotteryInfo, replaceCurrent: boolean) {
    const family = findLotteryFamily(lottery.id);
    if (family) RouteHelper.pushWidget(family, { lottery }, { replaceCurrent });
  },
};
