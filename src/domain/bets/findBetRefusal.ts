/** What decides whether a lottery takes bets now. */
export interface SaleState {
  readonly currentExpect?: string | undefined;
  /** The server's odds are in the play modes. */
  readonly playModeBonusLoaded: boolean;
  /** Epoch milliseconds, as is `serverNow`. */
  readonly betStartTime?: number | undefined;
  readonly serverNow: number;
  /** The previous draw was the last of its day. */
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

/** Why a tap on the panel makes no order. Numbers can be chosen before a draw opens, unless the lottery rests. */
export const findSelectRefusal = (sale: SaleState): string | undefined => findRefusal(sale);

/** Why an order of so many bets can't be bought now. */
export const findBuyRefusal = (sale: SaleState, totalCount: number): string | undefined =>
  findRefusal(sale, '该彩票未开盘') ?? (totalCount === 0 ? '请根据玩法选择号码' : undefined);
