import { expect, it } from 'vitest';
import { LotteryOrder } from './LotteryOrder';
import { canShareOrder, writeSharedOrder } from './writeSharedOrder';

const money = (amount: string) => ({ cent: Number(amount) * 1000, amount });
const order = {
  id: 1,
  createdTime: 1,
  lotteryId: 1027,
  lotteryName: '岚辉三分彩',
  expect: '20270101405',
  totalMoney: money('30.00'),
  winningMoney: money('98.00'),
  preMoney: money('10.00'),
  playMode: '定位胆',
  subPlayModeCode: 'dwd_dwd',
  userBonus: '9.8',
  quantity: 3,
  bettingContent: '3,8|5',
  bettingContentDetail: '{"万位":"3,8","百位":"5"}',
  state: { code: 0, descrip: '未开奖' },
  awardResult: { code: 0, descrip: '未开奖' },
};

it('writes an open bet for the chat, with its fields in a fixed order', () => {
  expect(writeSharedOrder(LotteryOrder.fromJson(order))).toBe(
    '{"lotteryName":"岚辉三分彩","lotteryId":1027,"expect":"20270101405","bettingContentDetail":{"万位":"3,8","百位":"5"},' +
      '"bettingContent":"3,8|5","totalMoney":"30.00","unitMoney":"10.00","totalCount":3,"playMode":"定位胆",' +
      '"subPlayModeCode":"dwd_dwd","returnRatio":null,"userBonus":"9.8"}',
  );
});

it.each([
  ['open', 0, 0, true, false],
  ['won', 1, 1, true, true],
  ['lost', 1, 2, false, false],
  ['taken back', 2, 0, false, false],
])('shares a bet that is %s: %i %i', (_, state, award, isShared, hasWon) => {
  const known = LotteryOrder.fromJson({
    ...order,
    state: { code: state, descrip: '' },
    awardResult: { code: award, descrip: '' },
  });
  expect(canShareOrder(known)).toBe(isShared);
  expect(writeSharedOrder(known).endsWith('"winningMoney":"98.00"}')).toBe(hasWon);
});
