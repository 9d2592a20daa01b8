import { Refusal } from '../protocol/Refusal';

/** A run of draws with a stake that grows. Money is in thousandths of a 元. */
export interface PlanInput {
  readonly draws: number;
  /** The money of a bet in the first draw, and the step in which it can grow. */
  readonly firstMoney: number;
  readonly unitMoney: number;
  readonly betCount: number;
  readonly odds: number;
  readonly growth:
    | { readonly factor: number }
    /** A win at any draw brings the whole plan so much: a share of what it cost, or an amount. */
    | { readonly profitShare: number }
    | { readonly profit: number };
}

/** The least whole number of units whose win covers the target. */
const findUnits = (input: PlanInput, spent: number, units: number): number => {
  const { odds, betCount, unitMoney, growth } = input;
  const share = 'profitShare' in growth ? 1 + growth.profitShare : 1;
  const amount = 'profit' in growth ? growth.profit : 0;
  const gain = odds - betCount * share;
  const needed = (spent * share + amount) / (gain * unitMoney);
  if (gain <= 0) throw new Refusal('invalid_order', '当前投注号码无法生成方案');
  return Math.max(units, Math.ceil(needed - 1e-9));
};

/** The money of a bet, draw by draw. */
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
