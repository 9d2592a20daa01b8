import type { BettingConfig } from '../account/BettingConfig';
import {
  buildDoublingPlan,
  buildTargetPlan,
  type TracedOrder,
  type TracePlan,
  type TraceSettings,
} from './TracePlan';
import { limitTraceNumber, limitTraceUnitPrice } from './traceEntries';

export interface TraceChoice extends TraceSettings {
  /** `doubly` multiplies the stake from draw to draw, `auto` aims at a profit. */
  readonly traceModel: 'doubly' | 'auto';
}

export interface PlannedTrace {
  /** The choice after applying the limits. */
  readonly choice: TraceChoice;
  /** Absent if no plan is possible. */
  readonly plan?: TracePlan | undefined;
  /** One message for each limit that was applied, and the reason if there is no plan. */
  readonly messages: readonly string[];
}

/** The short numbers of the current draw and the last draw of the day, if known. */
export interface TraceDraws {
  readonly current?: string | undefined;
  readonly last?: string | undefined;
}

/**
 * Applies the limits to a choice and calculates its plan. Calculating it again from the resulting choice gives the same
 * plan.
 */
export const planTrace = (
  order: TracedOrder,
  limits: BettingConfig,
  wanted: TraceChoice,
  { current, last }: TraceDraws,
): PlannedTrace => {
  const count = wanted.traceNumber || (limits.defaultTraceCount ?? 5);
  const number = limitTraceNumber(count, limits, current, last);
  const price = limitTraceUnitPrice(wanted.traceUnitPrice, limits, order);
  const { traceNumber } = number;
  const choice = { ...wanted, traceNumber, traceUnitPrice: price.traceUnitPrice };
  const build = choice.traceModel === 'doubly' ? buildDoublingPlan : buildTargetPlan;
  const { plan, message } = build(order, limits, choice);
  return {
    choice: { ...choice, traceNumber: plan?.traceList.length ?? traceNumber },
    plan,
    messages: [...number.messages, ...price.messages, ...(message ? [message] : [])],
  };
};
