/*
 * Places, cancels and lists lottery orders and fetches the rankings of winners. Single bets and
 * plans over several draws are placed by separate calls that both answer with a flag. Orders are
 * then read by page or by id, and both ways build them with `LotteryOrder.fromJson`. Placing and
 * cancelling pass `movesMoney`; the queries do not.
 */
import { asFlag, asListOf, asMap, member, required } from '../../domain/json/read';
import { DailyWinner } from '../../domain/lottery/DailyWinner';
import { IndexRanking } from '../../domain/lottery/IndexRanking';
import { LotteryOrder } from '../../domain/orders/LotteryOrder';
import { TraceOrder } from '../../domain/orders/TraceOrder';
import { PageResult } from '../../domain/paging/PageResult';
import type { PageRequest } from '../../domain/paging/Paginator';
import { HttpUtil } from '../HttpUtil';
import { readNotice } from '../readNotice';

/** A plan over several draws. The server calculates the same plan from these parameters. Amounts are decimal texts. */
type TracePlanRequest = {
  lotteryId: number;
  bettingPlayMode: string;
  bettingSubPlayModeCode: string;
  returnRatio: number;
  traceStartExpect: string;
  bettingContent: string;
  traceStartBettingEachMoney: string;
  traceStartBettingMoneyUnit: string;
  stopIfWon: boolean;
  stopIfJumpout: boolean;
  traceDoubleTimes: number;
  traceNumber: number;
  /** 2 multiplies the stake, 3 aims at a profit. */
  traceModelCode: 2 | 3;
  traceMinWonPercent?: number;
  traceMinWonAmount?: number;
};

/**
 * Shared by the calls that place or cancel orders. After a lost answer the order may exist or be
 * cancelled already, so the outcome has to be checked before a repeat.
 */
const movesMoney = { movesMoney: true };

export const LotteryOrderApi = {
  /** `orderList` is JSON text. Returns whether the bets were placed. Any other answer is an error. */
  saveLotteryOrder: (params: { orderList: string }) =>
    HttpUtil.call('save.lottery.order', '2.0', params, asFlag, movesMoney),

  saveLotteryOrderPlan: (params: TracePlanRequest) =>
    HttpUtil.call('save.lottery.order.plan', '1.0', params, asFlag, movesMoney),

  // `state` is mandatory and takes one value, so a list across several states needs one call for
  // each state.
  getLotteryOrderPage: (
    params: PageRequest & { state: 'FINISH' | 'WAITING' | 'WINNING' | 'CANCEL' },
  ) => HttpUtil.call('get.lottery.order.page', '1.0', params, PageResult.of(LotteryOrder.fromJson)),

  getTraceOrderPage: (params: PageRequest) =>
    HttpUtil.call('get.trace.order.page', '1.0', params, PageResult.of(TraceOrder.fromJson)),

  // The order is not the body itself but its member `lotteryOrder`, so the body is opened as a map
  // before `LotteryOrder.fromJson` reads that member.
  getLotteryOrderDetail: (id: string) =>
    HttpUtil.call('get.lottery.order.detail', '1.0', { id }, (body) =>
      required(member(LotteryOrder.fromJson), asMap(body), 'lotteryOrder'),
    ),

  cancelLotteryOrder: (id: string) =>
    HttpUtil.call('cancel.lottery.order', '1.0', { id }, readNotice, movesMoney),

  getIndexRanking: () => HttpUtil.call('get.index.ranking', '1.0', {}, IndexRanking.fromJson),

  getYesterdayWinRanking: () =>
    HttpUtil.call('get.yesterday.win.ranking', '1.0', {}, asListOf(DailyWinner.fromJson)),
};
