import type { BettingConfig } from '../account/BettingConfig';
import { formatDecimal } from '../bets/formatDecimal';

/** One draw of a plan that bets on several draws in turn. Money is in 元. */
export interface TraceItem {
  /** The stake of a bet as a multiple of the first draw's, rounded up. */
  readonly multiple: number;
  readonly cost: number;
  /** What this draw and all before it cost. */
  readonly totalCost: number;
  /** What a win at this draw leaves after its cost, and after all costs so far. */
  readonly profit: number;
  readonly totalProfit: number;
}

export interface TracePlan {
  readonly traceList: readonly TraceItem[];
  readonly traceTotalCost: number;
}

/** What a plan takes from its order. */
export interface TracedOrder {
  /** The money unit of the order's stakes: 1, 0.1 or 0.01 元. */
  readonly bettingMoneyUnit: number;
  readonly totalCount: number;
  readonly maxUserBonus?: number | undefined;
}

export interface TraceSettings {
  readonly traceNumber: number;
  /** Units on each bet of the first draw. */
  readonly traceUnitPrice: number;
  readonly traceDoubleTimes: number;
  /** Whether the target is a percentage of the costs, or an amount in units. */
  readonly traceByPercent: boolean;
  readonly traceMinWonPercent: number;
  readonly traceMinWonAmount: number;
}

/** The message says why the plan is shorter than asked for, or why there is none. */
export interface TraceResult {
  readonly plan?: TracePlan;
  readonly message?: string;
}

const impossible: TraceResult = { message: '当前投注号码无法生成方案' };

/**
 * Stakes and costs are counted in whole units: in 元, 3 角 would be a little more than three times 1 角.
 * `findStake` gives a draw's stake by what the draws before it cost.
 */
const buildPlan = (
  { bettingMoneyUnit, totalCount, maxUserBonus = 0 }: TracedOrder,
  { maxBetUnitMoney = Number.POSITIVE_INFINITY }: BettingConfig,
  { traceNumber, traceUnitPrice }: TraceSettings,
  findStake: (draw: number, costBefore: number) => number,
): TraceResult => {
  const unitsPerYuan = Math.round(1 / bettingMoneyUnit);
  const toMoney = (units: number) => Math.round((units / unitsPerYuan) * 1e6) / 1e6;
  const traceList: TraceItem[] = [];
  let total = 0;
  let message: string | undefined;

  for (let draw = 1; draw <= traceNumber; draw += 1) {
    const stake = findStake(draw, total);
    if (stake / unitsPerYuan > maxBetUnitMoney) {
      message = `第${draw}期单注金额超过了最大限额${formatDecimal(maxBetUnitMoney)}`;
      break;
    }
    if (stake === Number.POSITIVE_INFINITY) return impossible;
    const cost = stake * totalCount;
    const win = stake * maxUserBonus;
    total += cost;
    traceList.push({
      multiple: Math.ceil(stake / traceUnitPrice) || 1,
      cost: toMoney(cost),
      totalCost: toMoney(total),
      profit: toMoney(win - cost),
      totalProfit: toMoney(win - total),
    });
  }
  return { plan: { traceList, traceTotalCost: toMoney(total) }, ...(message && { message }) };
};

/** Each draw stakes `traceDoubleTimes` as much as the one before, whether or not a win pays for it. */
export const buildDoublingPlan = (
  order: TracedOrder,
  config: BettingConfig,
  settings: TraceSettings,
): TraceResult =>
  buildPlan(
    order,
    config,
    settings,
    (draw) => settings.traceUnitPrice * settings.traceDoubleTimes ** (draw - 1),
  );

/** How far a double can be off the decimal that it stands for. */
const tolerance = 1e-9;

/** The least stake that wins what is missing when each unit of it gains so much. */
const findLeastStake = (missing: number, gain: number): number => {
  if (missing === 0 && gain > -tolerance) return 0;
  return gain > tolerance ? Math.ceil(missing / gain - tolerance) : Number.POSITIVE_INFINITY;
};

/** Each draw stakes the least with which a win brings the whole plan to its target, and no less than the one before. */
export const buildTargetPlan = (
  order: TracedOrder,
  config: BettingConfig,
  settings: TraceSettings,
): TraceResult => {
  const { totalCount, maxUserBonus = 0 } = order;
  const { traceUnitPrice, traceByPercent, traceMinWonPercent, traceMinWonAmount } = settings;
  if (traceUnitPrice === 0 || maxUserBonus <= totalCount) return impossible;

  // A win has to bring back all costs `share` times, and `amount` more.
  const share = traceByPercent ? 1 + traceMinWonPercent / 100 : 1;
  const amount = traceByPercent ? 0 : traceMinWonAmount;
  let stake = traceUnitPrice;
  return buildPlan(order, config, settings, (_, costBefore) => {
    const missing = costBefore * share + amount;
    stake = Math.max(stake, findLeastStake(missing, maxUserBonus - totalCount * share));
    return stake;
  });
};
