import type { BettingConfig } from '../account/BettingConfig';
import { formatDecimal } from '../bets/formatDecimal';

/** One draw of a plan over several draws. Money is in 元. */
export interface TraceItem {
  /** The stake as a multiple of the first draw's, rounded up. */
  readonly multiple: number;
  readonly cost: number;
  /** The cost of this and all earlier draws. */
  readonly totalCost: number;
  /** What a single bet wins at the order's lowest and highest odds. */
  readonly minWin: number;
  readonly maxWin: number;
  /** `maxWin` minus `cost`. */
  readonly profit: number;
  /** `maxWin` minus `totalCost`. */
  readonly totalProfit: number;
}

export interface TracePlan {
  readonly traceList: readonly TraceItem[];
  readonly traceTotalCost: number;
}

/** The parts of an order that a plan needs. */
export interface TracedOrder {
  /** The money unit of the order's stakes: 1, 0.1 or 0.01 元. */
  readonly bettingMoneyUnit: number;
  readonly totalCount: number;
  readonly minUserBonus?: number | undefined;
  readonly maxUserBonus?: number | undefined;
}

export interface TraceSettings {
  readonly traceNumber: number;
  /** The stake of each bet in the first draw, in money units. */
  readonly traceUnitPrice: number;
  readonly traceDoubleTimes: number;
  /** Whether the target is a percentage of the costs or an amount in money units. */
  readonly traceByPercent: boolean;
  readonly traceMinWonPercent: number;
  readonly traceMinWonAmount: number;
}

/** The message says why the plan is shorter than requested, or why there is none. */
export interface TraceResult {
  readonly plan?: TracePlan;
  readonly message?: string;
}

const impossible: TraceResult = { message: '当前投注号码无法生成方案' };

/** Odds have three decimals. With floating-point numbers, 3.01 - 3 is a little less than a hundredth. */
const countThousandths = (odds: number): number => Math.round(odds * 1000);

/**
 * Counts stakes in whole money units, and costs and wins in thousandths of one. In 元, rounding errors would add up: 3 角
 * is a little more than three times 1 角. `findStake` returns a draw's stake from the costs so far.
 */
const buildPlan = (
  { bettingMoneyUnit, totalCount, maxUserBonus = 0, minUserBonus = maxUserBonus }: TracedOrder,
  {
    maxBetUnitMoney = Number.POSITIVE_INFINITY,
    maxPayoutMoney = Number.POSITIVE_INFINITY,
  }: BettingConfig,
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
    const win = stake * odds;
    if (toMoney(win) > maxPayoutMoney) {
      message = `第${draw}期中奖金额超过了最高派奖金额${formatDecimal(maxPayoutMoney)}`;
      break;
    }
    const cost = stake * totalCount * 1000;
    total += cost;
    // Larger sums would be rounded.
    if (!Number.isSafeInteger(Math.max(total, win))) return impossible;
    traceList.push({
      multiple: Math.ceil(stake / traceUnitPrice) || 1,
      cost: toMoney(cost),
      totalCost: toMoney(total),
      minWin: toMoney(stake * countThousandths(minUserBonus)),
      maxWin: toMoney(win),
      profit: toMoney(win - cost),
      totalProfit: toMoney(win - total),
    });
  }
  return { plan: { traceList, traceTotalCost: toMoney(total) }, ...(message && { message }) };
};

/** Multiplies the stake by `traceDoubleTimes` from draw to draw, even if a win doesn't cover the costs. */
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

/** The lowest stake that wins `missing` if each unit gains `gain`. */
const findLeastStake = (missing: number, gain: number): number => {
  if (gain > 0) return Math.ceil(missing / gain);
  return missing === 0 && gain === 0 ? 0 : Number.POSITIVE_INFINITY;
};

/**
 * Each draw has the lowest stake with which a win reaches the target for the whole plan, but at least the previous
 * stake.
 */
export const buildTargetPlan = (
  order: TracedOrder,
  config: BettingConfig,
  settings: TraceSettings,
): TraceResult => {
  const { totalCount, maxUserBonus = 0 } = order;
  const { traceUnitPrice, traceByPercent, traceMinWonPercent, traceMinWonAmount } = settings;
  if (traceUnitPrice === 0 || maxUserBonus <= totalCount) return impossible;

  // A win must return this percentage of all costs, plus `amount`.
  const percent = traceByPercent ? 100 + traceMinWonPercent : 100;
  const amount = traceByPercent ? 0 : traceMinWonAmount * 1000;
  const gain = countThousandths(maxUserBonus) * 100 - totalCount * 1000 * percent;
  let stake = traceUnitPrice;
  return buildPlan(order, config, settings, (_, costBefore) => {
    stake = Math.max(stake, findLeastStake(costBefore * percent + amount * 100, gain));
    return stake;
  });
};
