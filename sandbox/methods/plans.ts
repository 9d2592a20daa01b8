/*
 * Places one selection on several consecutive draws of a day and lists such plans page by page. A
 * request is read into a first draw, a selection and a growth rule; planStakes turns these into
 * stakes, and each draw is paired with its stake as a wager. The plan is handed to the orders
 * state only after everything has been read and checked, so a refusal before that places nothing.
 * For the listing, state and totals are worked out from the orders of each plan.
 */
import { type PlanInput, planStakes } from '../betting/planStakes';
import { readSelection, refuseOrder } from '../betting/readSelection';
import { checkLimits, findOpenDraw, limits, readMoney } from '../betting/readWager';
import type { Draw, Draws } from '../state/Draws';
import { money } from '../state/money';
import type { Plan } from '../state/Orders';
import { type Methods, member, readCount } from './method';
import { paginate } from './paginate';

/** The draws of a plan: the current one and the following ones of the same day. */
const listDraws = (draws: Draws, first: Draw, count: number): readonly Draw[] => {
  const covered = [first];
  // The body moves draw on before the update clause pushes it, so a count of 1 never enters the
  // loop.
  for (let draw = first; covered.length < count; covered.push(draw)) {
    // A plan may not run into the next day: from the second last draw of a day, a count of 2
    // passes and 3 is refused.
    if (draw.isLastOfDay) return refuseOrder('traceNumber');
    draw = draws.findNext(draw);
  }
  return covered;
};

interface Growth {
  readonly traceModelCode: string;
  readonly traceDoubleTimes: string;
  readonly traceMinWonPercent: string;
  readonly traceMinWonAmount: string;
}

/**
 * Model 2 yields a factor and accepts no profit target; model 3 needs exactly one of the two
 * targets. Everything else is refused.
 */
const readGrowth = (params: Growth, unitMoney: number): PlanInput['growth'] => {
  const { traceModelCode, traceMinWonPercent, traceMinWonAmount } = params;
  if (traceModelCode === '2' && !traceMinWonPercent && !traceMinWonAmount)
    return { factor: readCount(params.traceDoubleTimes) };
  // The negations are equal when both targets are given or both are absent. With only a
  // percentage, false is compared with true and the model passes.
  if (traceModelCode !== '3' || !traceMinWonPercent === !traceMinWonAmount)
    return refuseOrder('traceModelCode');
  // An amount is counted in units, so 20 with a unitMoney of 1000 becomes 20000; a percentage
  // needs no unit.
  return traceMinWonPercent
    ? { profitPercent: Number(traceMinWonPercent) }
    : { profit: Number(traceMinWonAmount) * unitMoney };
};

const stops = {
  won: { code: 3, descrip: '中奖停追' },
  calledOff: { code: 4, descrip: '跳开停追' },
};

const findState = ({ orders, stoppedBy }: Plan) => {
  // The reason for a stop comes first, so it is reported whatever states the orders have.
  if (stoppedBy) return stops[stoppedBy];
  if (orders.some(({ state }) => state === 'waiting')) return { code: 1, descrip: '追号中' };
  return { code: 2, descrip: '已完成' };
};

const describePlan = (plan: Plan) => {
  // The first order stands for the whole plan. Without orders its fields are undefined, while
  // count and total become 0.
  const [first] = plan.orders;
  return {
    id: plan.id,
    createdTime: first?.createdTime,
    lotteryName: first?.draw.lottery.name,
    startExpect: first?.draw.expect,
    traceNumber: plan.orders.length,
    totalTraceMoney: money(plan.orders.reduce((sum, order) => sum + order.totalMoney, 0)),
    playMode: first?.playMode,
    state: findState(plan),
    lastDetail: { expect: plan.orders.at(-1)?.draw.expect },
  };
};

export const planMethods: Methods = {
  'save.lottery.order.plan': member(
    [
      'lotteryId',
      'bettingPlayMode',
      'bettingSubPlayModeCode',
      'returnRatio',
      'traceStartExpect',
      'bettingContent',
      'traceStartBettingEachMoney',
      'traceStartBettingMoneyUnit',
      'stopIfWon',
      'stopIfJumpout',
      'traceDoubleTimes',
      'traceNumber',
      'traceModelCode',
      'traceMinWonPercent?',
      'traceMinWonAmount?',
    ],
    ({ params, state, account }) => {
      const now = state.clock.now();
      const lotteryId = Number(params.lotteryId);
      // The draw is found first because its lottery is needed to read the selection.
      const first = findOpenDraw(state.draws, lotteryId, params.traceStartExpect, now);
      const selection = readSelection(
        first.lottery,
        {
          playMode: params.bettingPlayMode,
          subPlayModeCode: params.bettingSubPlayModeCode,
          content: params.bettingContent,
          returnRatio: Number(params.returnRatio),
        },
        now,
      );
      const read = (key: 'traceStartBettingEachMoney' | 'traceStartBettingMoneyUnit') =>
        readMoney(Number(params[key]), key);
      const unitMoney = read('traceStartBettingMoneyUnit');
      const draws = readCount(params.traceNumber);
      // Bounds the count before stakes are planned and draws are walked.
      if (draws > limits.maxTraceCount) refuseOrder('traceNumber');
      // A selection can have several odds; planning uses the highest, so 9.31 and 1.96 give 9.31.
      const stakes = planStakes({
        draws,
        unitMoney,
        firstMoney: read('traceStartBettingEachMoney'),
        betCount: selection.bets.length,
        odds: Math.max(...selection.odds),
        growth: readGrowth(params, unitMoney),
      });
      const wagers = listDraws(state.draws, first, draws).map((draw, index) => ({
        ...selection,
        draw,
        eachMoney: stakes[index] ?? 0,
      }));
      // Runs over the whole list before anything is placed, so one refused wager refuses the plan.
      wagers.forEach(checkLimits);
      state.orders.placePlan(account, wagers, now, {
        won: params.stopIfWon === 'true',
        calledOff: params.stopIfJumpout === 'true',
      });
      return true;
    },
  ),

  'get.trace.order.page': member(['currentPage', 'pageSize'], ({ params, state, account }) =>
    paginate(state.orders.listPlans(account), params, describePlan),
  ),
};
