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
  /** The choice, within the limits. */
  readonly choice: TraceChoice;
  /** Absent where the choice makes none. */
  readonly plan?: TracePlan | undefined;
  /** One for each limit that took something off, and why there is no plan. */
  readonly messages: readonly string[];
}

/** The short numbers of the current draw and of the last one of the day, as far as they are known. */
export interface TraceDraws {
  readonly current?: string | undefined;
  readonly last?: string | undefined;
}

/** What a choice comes to now. Made again from its own choice, a plan stays the same. */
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
