import type { LotteryOrder } from './LotteryOrder';

/** Whether a bet can be shared: it has won, or others can still place it. */
export const canShareOrder = ({ state, awardResult }: LotteryOrder) =>
  state.code === 0 || awardResult.code === 1;

/** Writes a bet as the content of a chat message. Values that the server hasn't sent are null. */
export const writeSharedOrder = (order: LotteryOrder): string =>
  JSON.stringify({
    lotteryName: order.lotteryName || null,
    lotteryId: order.lotteryId ?? null,
    expect: order.expect || null,
    bettingContentDetail: order.bettingContentDetail,
    bettingContent: order.bettingContent || null,
    totalMoney: order.totalMoney || null,
    unitMoney: order.preMoney || null,
    totalCount: order.quantity ?? null,
    playMode: order.playMode || null,
    subPlayModeCode: order.subPlayModeCode || null,
    returnRatio: order.returnRatio ?? null,
    userBonus: order.userBonus || null,
    // Only won bets have this field.
    ...(order.awardResult.code === 1 && { winningMoney: order.winningMoney || null }),
  });
