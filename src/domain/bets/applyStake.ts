import type { BettingConfig } from '../account/BettingConfig';
import { countUnits } from './countUnits';
import { formatDecimal } from './formatDecimal';
import { PrepareOrder } from './PrepareOrder';

export interface AppliedStake {
  readonly order: PrepareOrder;
  /** One message for each limit that lowered the stake. */
  readonly messages: readonly string[];
}

/** Lowers the stake to the limits. Changes of the unit, the rebate or the odds can exceed them too. */
export const limitStake = (
  order: PrepareOrder,
  { maxBetUnitMoney, maxPayoutMoney }: BettingConfig,
): AppliedStake => {
  const messages: string[] = [];
  let count = order.unitMoneyCount;
  const lower = (money: number, message: string) => {
    const most = countUnits(money, order.bettingMoneyUnit);
    if (count <= most) return;
    count = most;
    messages.push(message);
  };
  if (maxBetUnitMoney !== undefined)
    lower(maxBetUnitMoney, `单注金额不能超过${formatDecimal(maxBetUnitMoney)}元`);
  if (maxPayoutMoney !== undefined && order.maxUserBonus)
    lower(
      maxPayoutMoney / order.maxUserBonus,
      `超过該彩种的最高派奖金额${formatDecimal(maxPayoutMoney)}元`,
    );
  if (messages.length === 0) return { order, messages };
  return { order: PrepareOrder.setUnitMoney(order, count, order.moneyUnitType), messages };
};

/** Applies the typed stake to each bet, within the limits. Text without a number counts as 2. */
export const applyStake = (
  order: PrepareOrder,
  text: string,
  limits: BettingConfig,
): AppliedStake => {
  const count = Number(text.replace(/\D/g, '').slice(0, 8) || 2);
  return limitStake(PrepareOrder.setUnitMoney(order, count, order.moneyUnitType), limits);
};
