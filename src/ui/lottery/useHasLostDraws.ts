import { LotteryUtil } from '../../services/lottery/LotteryUtil';
import { useObservable } from '../../store/useObservable';

/** Whether the present draw of a lottery is unknown because it couldn't be loaded. */
export const useHasLostDraws = (lotteryId: number): boolean =>
  useObservable(LotteryUtil.failedDraws).has(lotteryId);
