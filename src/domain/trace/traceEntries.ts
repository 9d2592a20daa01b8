import type { BettingConfig } from '../account/BettingConfig';
import { countUnits } from '../bets/countUnits';
import { formatDecimal } from '../bets/formatDecimal';
import type { TracedOrder } from './TracePlan';

/* The numbers typed for a plan, and their limits. Each limit that lowers a number adds a message. */

/** Returns the number typed, or the default for an empty or too long text. */
const readEntry = (text: string, byDefault: number): number => {
  const digits = text.replace(/\D/g, '');
  return /^\d{1,7}$/.test(digits) ? Number(digits) : byDefault;
};

export const readTraceNumber = (text: string): number => readEntry(text, 5);

export const readTraceUnitPrice = (text: string): number => readEntry(text, 2);

/** Reads a target, in per cent or money units. */
export const readTraceTarget = (text: string): number => Number(text.replace(/\D/g, '') || 30);

const countDrawsLeft = (currentShortExpect: string, lastShortExpect: string): number => {
  const areNumbers = [currentShortExpect, lastShortExpect].every((expect) => /^\d+$/.test(expect));
  if (!areNumbers) return Number.POSITIVE_INFINITY;
  return Math.max(0, Number(lastShortExpect) - Number(currentShortExpect));
};

/** More draws than any day has. Without this limit, a plan of millions of draws would freeze the phone. */
const mostDraws = 9999;

/** Limits the number of draws to those left today, and to the platform's maximum. */
export const limitTraceNumber = (
  traceNumber: number,
  { maxTraceCount = mostDraws }: BettingConfig,
  currentShortExpect = '',
  lastShortExpect = '',
): { traceNumber: number; messages: readonly string[] } => {
  const messages: string[] = [];
  let limited = traceNumber;
  const drawsLeft = countDrawsLeft(currentShortExpect, lastShortExpect);
  if (limited > drawsLeft) {
    limited = drawsLeft;
    messages.push(`该彩种今日最多可追${limited}期`);
  }
  if (limited > maxTraceCount) {
    limited = maxTraceCount;
    messages.push(`一次最多可追${limited}期`);
  }
  return { traceNumber: limited, messages };
};

/** Limits the stake of each bet by the maximum bet and the maximum win. */
export const limitTraceUnitPrice = (
  traceUnitPrice: number,
  { maxBetUnitMoney, maxPayoutMoney }: BettingConfig,
  { bettingMoneyUnit, maxUserBonus = 0 }: TracedOrder,
): { traceUnitPrice: number; messages: readonly string[] } => {
  const messages: string[] = [];
  let limited = traceUnitPrice;
  const count = (money: number) => countUnits(money, bettingMoneyUnit);
  if (maxBetUnitMoney !== undefined && limited > count(maxBetUnitMoney)) {
    limited = count(maxBetUnitMoney);
    messages.push(`单注金额不能超过${limited}`);
  }
  if (maxPayoutMoney !== undefined && limited > count(maxPayoutMoney / maxUserBonus)) {
    limited = count(maxPayoutMoney / maxUserBonus);
    messages.push(`超过該彩种的最高派奖金额${formatDecimal(maxPayoutMoney)}`);
  }
  return { traceUnitPrice: limited, messages };
};
