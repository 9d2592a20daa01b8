import type { LotteryOrder } from './LotteryOrder';

/** Won bets can be shown to others, and those that others can still place. */
export const canShareOrder = ({ state, awardResult }: LotteryOrder) =>
  state.code === 0 || awardResult.code === 1;

/** A bet as the content of a chat message. What the server hasn't said is null. */
export const writeSharedOrder = (order: LotteryOrder): string =>
  JSON.stringify({
    lotteryName: order.lotteryName || null,
    lotteryId: order.lotteryId ?? null,
    expect: order.expect || null,
    bettingContentDetail: order.bettingContentDetail,
    bettingContent: order.bettingContent || null,
    totalMoney: order.totalMoney.amount,
    unitMoney: order.preMoney.amount,
    totalCount: order.quantity ?? null,
    playMode: order.playMode || null,
    subPlayModeCode: order.subPlayModeCode || null,
    returnRatio: order.returnRatio ?? null,
    userBonus: order.userBonus || null,
    // Tells that the bet has won.
    ...(order.awardResult.code === 1 && { winningMoney: order.winningMoney?.amount ?? null }),
  });
