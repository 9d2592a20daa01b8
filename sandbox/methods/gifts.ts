import { Refusal } from '../protocol/Refusal';
import type { Account } from '../state/Accounts';
import { formatDay } from '../state/dates';
import type { LedgerKind } from '../state/Ledger';
import { decimal, money } from '../state/money';
import type { State } from '../state/State';
import { type Methods, member } from './method';

/** Growth points and the gift for reaching each VIP level. */
const levels = [0, 1000, 10_000, 50_000, 200_000, 1_000_000].map((upIntegral, levelNum) => ({
  levelNum,
  upIntegral,
  upGiftMoney: money(levelNum * levelNum * 8000),
}));

/** Pays out what waits; the client shows the answer. */
export const claimGift = (
  state: State,
  account: Account,
  name: keyof Account['gifts'],
  remark: string,
  kind: LedgerKind = 'CASH_GIFT',
): string => {
  const amount = account.gifts[name];
  if (!amount) throw new Refusal('nothing_to_claim', '暂无可领取的礼金');
  account.gifts[name] = 0;
  state.ledger.change(account, amount, kind, remark);
  return `领取成功，${decimal(amount)}元已转入余额`;
};

/** One point for each 元 that has been bet. */
const countPoints = (state: State, account: Account) =>
  Math.floor(state.orders.list(account).reduce((sum, order) => sum + order.totalMoney, 0) / 1000);

export const giftMethods: Methods = {
  'get.vip.lv': member([], ({ state, account }) => {
    const integral = countPoints(state, account);
    const next = levels.find(({ upIntegral }) => upIntegral > integral) ?? levels.at(-1);
    const current = levels.findLast(({ upIntegral }) => upIntegral <= integral) ?? levels[0];
    const goal = next?.upIntegral ?? integral;
    return {
      integral,
      nextVipProgress: Math.min(100, Math.floor((integral * 100) / goal)),
      differNextVipIntegral: Math.max(0, goal - integral),
      totalGiftMoney: money(account.gifts.vip),
      upGiftMoney: current?.upGiftMoney,
      currentVipLv: current,
      nextVipLv: next,
      listUserVipGiftInfo: [{ giftName: '每月礼金', giftMoney: money(8000) }],
      listVipLvInfo: levels,
    };
  }),

  'receive.vip.gift.money': member([], ({ state, account }) =>
    claimGift(state, account, 'vip', 'VIP礼金'),
  ),

  'vip.today.plus.gift.money': member([], ({ account }) => ({
    currentVipLv: 'VIP1',
    giftMoney: decimal(account.gifts.daily),
    yesterdayTotalBettingMoney: '1000.00',
    giftRate: '0.3',
  })),

  'receive.vip.today.plus.gift.money': member([], ({ state, account }) =>
    claimGift(state, account, 'daily', '每日加奖'),
  ),

  'user.sign': member([], ({ state, account }) => {
    const today = formatDay(state.clock.now());
    if (account.lastSignDay === today) throw new Refusal('signed_already', '您今天已经签到');
    account.lastSignDay = today;
    state.ledger.change(account, 500, 'CASH_GIFT', '每日签到');
    return '签到成功，获得0.50元';
  }),
};
