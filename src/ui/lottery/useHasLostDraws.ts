import { LotteryUtil } from '../../services/lottery/LotteryUtil';
import { useObservable } from '../../store/useObservable';

/** Whether the current draw of a lottery couldn't be loaded. */
export const useHasLostDraws = (lotteryId: number): boolean =>
  useObservable(LotteryUtil.failedDraws).has(lotteryId);
