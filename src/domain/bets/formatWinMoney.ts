import { formatDecimal } from './formatDecimal';

const format = (money: number) => formatDecimal(Number(money.toFixed(3)));

/** Formats what a bet can win: "19.600", or "19.6~2116.8" if the bets of an order have different odds. */
export const formatWinMoney = (least: number, most: number): string =>
  least === most ? least.toFixed(3) : `${format(least)}~${format(most)}`;
