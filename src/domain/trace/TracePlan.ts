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

/** Odds have three decimals. In doubles a gain of 3.01 - 3 would be a little less than a hundredth. */
const countThousandths = (odds: number): number => Math.round(odds * 1000);

/**
 * Stakes are whole money units, costs and wins whole thousandths of one: in 元, 3 角 would be a little more than three
 * times 1 角. `findStake` gives a draw's stake by what the draws before it cost.
 */
const buildPlan = (
  { bettingMoneyUnit, totalCount, maxUserBonus = 0 }: TracedOrder,
  { maxBetUnitMoney = Number.POSITIVE_INFINITY }: BettingConfig,
  { traceNumber, traceUnitPrice }: TraceSettings,
  findStake: (draw: number, costBefore: number) => number,
): TraceResult => {
  const unitsPerYuan = Math.round(1 / bettingMoneyUnit);
  const toMoney = (thousandths: number) => thousandths / (1000 * unitsPerYuan);
  const odds = countThousandths(maxUserBonus);
  const traceList: TraceItem[] = [];
  let total = 0;
  let message: string | undefined;

  for (let draw = 1; draw <= traceNumber; draw += 1) {
    const stake = findStake(draw, total);
    if (stake / unitsPerYuan > maxBetUnitMoney) {
      message = `第${draw}期单注金额超过了最大限额${formatDecimal(maxBetUnitMoney)}`;
      break;
    }
    const cost = stake * totalCount * 1000;
    const win = stake * odds;
    total += cost;
    // Beyond that the sums would no longer be true.
    if (!Number.isSafeInteger(Math.max(total, win))) return impossible;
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

/** The least stake that wins what is missing when each unit of it gains so much. */
const findLeastStake = (missing: number, gain: number): number => {
  if (gain > 0) return Math.ceil(missing / gain);
  return missing === 0 && gain === 0 ? 0 : Number.POSITIVE_INFINITY;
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

  // A win has to bring back so many per cent of all costs, and `amount` more.
  const percent = traceByPercent ? 100 + traceMinWonPercent : 100;
  const amount = traceByPercent ? 0 : traceMinWonAmount * 1000;
  const gain = countThousandths(maxUserBonus) * 100 - totalCount * 1000 * percent;
  let stake = traceUnitPrice;
  return buildPlan(order, config, settings, (_, costBefore) => {
    stake = Math.max(stake, findLeastStake(costBefore * percent + amount * 100, gain));
    return stake;
  });
};
