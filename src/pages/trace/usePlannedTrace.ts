import { planTrace } from '../../domain/trace/planTrace';
import { useAppState } from '../../store/useAppState';
import { useObservable } from '../../store/useObservable';
import type { Trace } from './createTrace';

/** What is chosen on the page and what it comes to, from the current draw on. */
export const usePlannedTrace = ({ order, choice, lastShortExpect }: Trace) => {
  const limits = useAppState((state) => state.bettingConfig);
  const current = useAppState(
    ({ currentPreviousExpectDataMap }) =>
      currentPreviousExpectDataMap[order.lotteryInfo.id]?.currentResultPlan?.shortExpect,
  );
  const wanted = useObservable(choice);
  const last = useObservable(lastShortExpect);
  return { ...planTrace(order, limits, wanted, { current, last }), firstExpect: current };
};
