import type { BettingConfig } from '../account/BettingConfig';
import { formatDecimal } from './formatDecimal';
import { PrepareOrder } from './PrepareOrder';

export interface AppliedStake {
  readonly order: PrepareOrder;
  /** One for each limit that lowered the stake, in this order. */
  readonly messages: readonly string[];
}

/** The whole money units in an amount, unharmed by what doubles lose: 0.3 元 are 3 角. */
const countUnits = (money: number, unit: number) => Math.floor(money / unit + 1e-9);

/** Puts the stake that the player typed on each bet, at most as high as the limits allow. No number means 2. */
export const applyStake = (
  order: PrepareOrder,
  text: string,
  { maxBetUnitMoney, maxPayoutMoney }: BettingConfig,
): AppliedStake => {
  const messages: string[] = [];
  let count = Number(text.replace(/\D/g, '').slice(0, 8) || 2);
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
  return { order: PrepareOrder.setUnitMoney(order, count, order.moneyUnitType), messages };
};
