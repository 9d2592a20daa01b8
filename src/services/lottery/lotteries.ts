import { LotteryData } from '../../domain/lottery/LotteryData';
import type { LotteryInfo } from '../../domain/lottery/LotteryInfo';

let offered: readonly LotteryInfo[] = LotteryData.listInfos;

/** The lotteries that the platform offers. Until the server has answered: all built-in ones. */
export const lotteries = {
  getAll: () => offered,
  find: (id: number) => offered.find((lottery) => lottery.id === id),
  set(next: readonly LotteryInfo[]) {
    offered = next;
  },
};
