import { Refusal } from '../protocol/Refusal';

/** A plan over several draws with rising stakes. Money is in thousandths of a 元. */
export interface PlanInput {
  readonly draws: number;
  /** The stake of each bet in the first draw. Later stakes are multiples of it. */
  readonly firstMoney: number;
  readonly unitMoney: number;
  readonly betCount: number;
  readonly odds: number;
  readonly growth:
    | { readonly factor: number }
    /** The profit of the whole plan after a win at any draw: a percentage of its cost, or an amount. */
    | { readonly profitPercent: number }
    | { readonly profit: number };
}

/**
 * Returns the lowest whole number of units whose win reaches the target. Calculates in integers, with 100,000 parts to
 * a thousandth.
 */
const findUnits = (input: PlanInput, spent: number, units: number): number => {
  const { odds, betCount, unitMoney, growth } = input;
  const percent = 'profitPercent' in growth ? 100 + growth.profitPercent : 100;
  const profit = 'profit' in growth ? growth.profit : 0;
  const gain = Math.round(odds * 1000) * 100 - betCount * 1000 * percent;
  const missing = (spent * percent + profit * 100) * 1000;
  if (gain < 0 || (gain === 0 && missing > 0))
    throw new Refusal('invalid_order', '当前投注号码无法生成方案');
  return gain === 0 ? units : Math.max(units, Math.ceil(missing / (gain * unitMoney)));
};

/** Returns the stake of each bet, draw by draw. */
export const planStakes = (input: PlanInput): readonly number[] => {
  const stakes: number[] = [];
  let spent = 0;
  for (let draw = 0; draw < input.draws; draw++) {
    const last = stakes.at(-1) ?? input.firstMoney;
    const stake =
      'factor' in input.growth
        ? input.firstMoney * input.growth.factor ** draw
        : findUnits(input, spent, last / input.unitMoney) * input.unitMoney;
    stakes.push(stake);
    spent += stake * input.betCount;
  }
  return stakes;
};
