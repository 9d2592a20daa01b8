/*
 * Checks which refusal wins when several apply. Each case changes a state that is open for bets
 * and compares the answer for a tap with the one for buying. They differ only before the start,
 * when the last draw didn't end its day.
 */
import { expect, it } from 'vitest';
import { findBuyRefusal, findSelectRefusal, type SaleState } from './findBetRefusal';

/**
 * The two times are equal on purpose: a sale has begun at its very start time.
 */
const open: SaleState = {
  currentExpect: '20270101001',
  playModeBonusLoaded: true,
  betStartTime: 1000,
  serverNow: 1000,
  lastExpectOfDay: true,
  lotteryStateCode: 1,
};
const connecting = '正在连接购彩中心，请稍后...';

it.each<[Partial<SaleState>, string | undefined, string | undefined]>([
  [{}, undefined, undefined],
  [{ currentExpect: '', betStartTime: undefined }, connecting, connecting],
  [{ playModeBonusLoaded: false }, connecting, connecting],
  [{ betStartTime: undefined, lotteryStateCode: 0 }, '该彩票暂未开通', '该彩票暂未开通'],
  [{ serverNow: 999, lotteryStateCode: 0 }, '该彩票休息中', '该彩票休息中'],
  [{ serverNow: 999, lastExpectOfDay: false }, undefined, '该彩票未开盘'],
  [{ serverNow: 999, lastExpectOfDay: false, lotteryStateCode: 0 }, '该彩票已停售', '该彩票未开盘'],
  [{ lotteryStateCode: 0 }, '该彩票已停售', '该彩票已停售'],
])('in state %j, a tap on a number shows %s and the buy button %s', (change, onTap, onBuy) => {
  const sale = { ...open, ...change };
  expect(findSelectRefusal(sale)).toBe(onTap);
  expect(findBuyRefusal(sale, 1)).toBe(onBuy);
  // The hint to select numbers appears only if nothing else refuses.
  expect(findBuyRefusal(sale, 0)).toBe(onBuy ?? '请根据玩法选择号码');
});
