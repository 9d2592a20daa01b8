/** The facts that decide whether a lottery takes bets now. */
export interface SaleState {
  readonly currentExpect?: string | undefined;
  /** Whether the play modes have the server's odds. */
  readonly playModeBonusLoaded: boolean;
  /** Epoch milliseconds, as is `serverNow`. */
  readonly betStartTime?: number | undefined;
  readonly serverNow: number;
  /** Whether the previous draw was the last of its day. */
  readonly lastExpectOfDay: boolean;
  /** 0 when the lottery isn't on sale. */
  readonly lotteryStateCode: number;
}

const findRefusal = (sale: SaleState, beforeStart?: string): string | undefined => {
  if (!sale.currentExpect || !sale.playModeBonusLoaded) return '正在连接购彩中心，请稍后...';
  if (sale.betStartTime === undefined) return '该彩票暂未开通';
  const refusal = sale.lastExpectOfDay ? '该彩票休息中' : beforeStart;
  if (sale.serverNow < sale.betStartTime && refusal) return refusal;
  return sale.lotteryStateCode === 0 ? '该彩票已停售' : undefined;
};

/** Returns why nothing can be selected now. Numbers can be selected before a draw opens, unless the lottery rests. */
export const findSelectRefusal = (sale: SaleState): string | undefined => findRefusal(sale);

/** Returns why an order with `totalCount` bets can't be bought now. */
export const findBuyRefusal = (sale: SaleState, totalCount: number): string | undefined =>
  findRefusal(sale, '该彩票未开盘') ?? (totalCount === 0 ? '请根据玩法选择号码' : undefined);
