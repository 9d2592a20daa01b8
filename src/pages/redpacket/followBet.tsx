/*
 * Turns a bet shared in a chat into an order for the draw now on sale. The JSON is read and
 * checked first, then matched against the current draw and the present odds, and last cut to the
 * betting limits. Each step can end in a message instead of an order, and followBet hands back a
 * function for either result, so the caller decides when something appears on screen.
 */
import { limitStake } from '../../domain/bets/applyStake';
import { findBuyRefusal } from '../../domain/bets/findBetRefusal';
import { followOrder } from '../../domain/bets/followOrder';
import { PrepareOrder } from '../../domain/bets/PrepareOrder';
import type { JsonMap } from '../../domain/json/parseJson';
import { SharedOrder } from '../../domain/orders/SharedOrder';
import { loadPricedPlayModes } from '../../services/betting/loadPricedPlayModes';
import { readSaleState } from '../../services/betting/readSaleState';
import { LotteryUtil } from '../../services/lottery/LotteryUtil';
import { lotteries } from '../../services/lottery/lotteries';
import { store } from '../../store/store';
import { Modal } from '../../ui/dialog/Modal';
import { showToast } from '../../ui/dialog/showToast';
import { BuyUnitBonusConfirmDialog } from '../betting/shared/BuyUnitBonusConfirmDialog';
import { buyOrder } from '../betting/shared/buyOrder';

/**
 * Covers data that can't be read, an unknown lottery and a bet that doesn't fit the play modes.
 */
const incomplete = '分享订单参数不全，不可跟投';
const unreachable = '正在连接购彩中心，请稍后重试';

/**
 * A shared order that can't be parsed and one without bets are treated alike, so the caller has a
 * single case to handle.
 */
const readShared = (json: JsonMap): SharedOrder | undefined => {
  try {
    const shared = SharedOrder.fromJson(json);
    return shared.totalCount > 0 ? shared : undefined;
  } catch {
    return undefined;
  }
};

/** Returns the shared bet as an order for the current draw, or why it can't be placed. */
const prepare = async (shared: SharedOrder): Promise<PrepareOrder | string> => {
  const lottery = lotteries.find(shared.lotteryId);
  if (!lottery) return incomplete;
  // Neither request needs the other, so they run side by side. If one fails, followBet shows the
  // "unreachable" text.
  const [draws, playModes] = await Promise.all([
    LotteryUtil.loadDraws(lottery.id),
    loadPricedPlayModes(lottery.id),
  ]);
  const { expect, shortExpect = '' } = draws.currentResultPlan ?? {};
  if (!expect) return unreachable;
  // A shared bet holds for its own draw only and isn't moved to the next one.
  if (expect !== shared.expect) return '分享注单已截止投注，不可跟投';
  const order = followOrder(lottery, playModes, shared);
  if (!order) return incomplete;
  if (!PrepareOrder.canWin(order)) return '赔率更新中，请稍后再试';
  const refusal = findBuyRefusal(readSaleState(lottery.id, true), order.totalCount);
  if (refusal) return refusal;
  const { bettingConfig } = store.getState();
  // The limits come last, as they apply to the order at its present odds. An over-high stake is
  // lowered, not refused.
  return { ...limitStake(order, bettingConfig).order, shortExpect };
};

/** Prepares a shared bet at the present odds. Returns a function that opens its confirmation or shows a refusal. */
export const followBet = async (json: JsonMap) => {
  const shared = readShared(json);
  const result = shared ? await prepare(shared).catch(() => unreachable) : incomplete;
  // A string is a refusal and anything else is an order, so prepare must never return text for
  // another purpose.
  if (typeof result === 'string') return () => showToast(result);
  return () =>
    Modal.open(<BuyUnitBonusConfirmDialog buyNowPressed={buyOrder} prepareOrder={result} />, {
      label: result.lotteryInfo.name,
      leaveBy: 'back',
    });
};
