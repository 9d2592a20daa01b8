import { planTrace } from '../../domain/trace/planTrace';
import { useAppState } from '../../store/useAppState';
import { useObservable } from '../../store/useObservable';
import type { Trace } from './createTrace';

/** Returns the plan for the user's choice, starting with the current draw. */
export const usePlannedTrace = ({ findOrder, lotteryId, choice, lastShortExpect }: Trace) => {
  const limits = useAppState((state) => state.bettingConfig);
  const current = useAppState(
    ({ currentPreviousExpectDataMap }) =>
      currentPreviousExpectDataMap[lotteryId]?.currentResultPlan?.shortExpect,
  );
  const order = useAppState(findOrder);
  const wanted = useObservable(choice);
  const last = useObservable(lastShortExpect);
  return {
    ...planTrace(order, limits, wanted, { current, last }),
    firstExpect: current,
    /** The plan counts with the highest odds, which not every win has. */
    hasMixedOdds: order.minUserBonus !== order.maxUserBonus,
  };
};
