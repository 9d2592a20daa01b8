/*
 * Handles VIP levels, the gifts for reaching them, a daily bonus and the daily sign-in. Levels and
 * bonuses are computed from the member's lottery orders only when a call asks for them; no timer
 * is involved. Pending gifts wait in `account.gifts` until a claim moves them to the balance
 * through the ledger. The calls therefore refresh the level or bonus first and read or claim the
 * gift afterwards.
 */
import { VipTodayPlusGiftConfig } from '../../src/domain/vip/VipTodayPlusGiftConfig';
import { Refusal } from '../protocol/Refusal';
import type { Account } from '../state/Accounts';
import { formatDay } from '../state/dates';
import { decimal, money } from '../state/money';
import type { State } from '../state/State';
import { type Methods, member } from './method';

const DAY = 86_400_000;

/** The growth points and the gift of each VIP level. */
const levels = [0, 1000, 10_000, 50_000, 200_000, 1_000_000].map((upIntegral, levelNum) => ({
  levelNum,
  upIntegral,
  upGiftMoney: money(levelNum * levelNum * 8000),
}));

/** The client shows this text after a claim. */
export const describeClaim = (amount: number) => `领取成功，${decimal(amount)}元已转入余额`;

/** Pays out the pending gift. */
const claimGift = (
  state: State,
  account: Account,
  name: keyof Account['gifts'],
  remark: string,
): string => {
  const amount = account.gifts[name];
  if (!amount) throw new Refusal('nothing_to_claim', '暂无可领取的礼金');
  // Emptied before the ledger entry is made, so a second claim finds 0 and is refused.
  account.gifts[name] = 0;
  state.ledger.change(account, amount, 'CASH_GIFT', remark);
  return describeClaim(amount);
};

/** Sums a member's bets, in all or of one day. */
const sumBets = (state: State, account: Account, day?: string) =>
  state.orders
    .list(account)
    .filter(({ createdTime }) => !day || formatDay(createdTime) === day)
    .reduce((sum, order) => sum + order.totalMoney, 0);

/** Adds the gifts of newly reached VIP levels. Each 元 bet is one growth point. */
const reachLevel = (state: State, account: Account) => {
  // Bets are in thousandths of a 元, so 1,999 gives one point; the rest of a 元 is dropped.
  const integral = Math.floor(sumBets(state, account) / 1000);
  // Levels must be visited in ascending order, because each step raises `vipLevel`. A member at
  // level 0 with 12,000 points passes levels 1 and 2 in one call and gets both gifts. Levels
  // already held are skipped, so a gift isn't added again, and the level doesn't fall.
  for (const { levelNum, upIntegral, upGiftMoney } of levels)
    if (levelNum > account.vipLevel && upIntegral <= integral) {
      account.vipLevel = levelNum;
      account.gifts.vip += upGiftMoney.cent;
    }
  return integral;
};

/** Replaces the daily bonus, which depends on the bets of the previous day. */
const renewBonus = (state: State, account: Account) => {
  const now = state.clock.now();
  const day = formatDay(now);
  // The bonus is fixed by the first call of a day. This also keeps a claimed bonus at 0 until the
  // next day.
  if (account.bonus.day === day) return;
  // The rate depends on the VIP level, so the level has to be current before the rate is read.
  reachLevel(state, account);
  const bets = sumBets(state, account, formatDay(now - DAY));
  const { giftType, giftRule } = VipTodayPlusGiftConfig.fromJson(
    state.settings.VIP_TODAY_PLUS_GIFT_CONFIG ?? null,
  );
  // Takes the last rule in the list whose threshold, given in 元, is reached; the rules must be in
  // ascending order. With thresholds of 100 and 1000 and bets of 500 元, the first one applies.
  const rule = giftRule.findLast((one) => Number(one.yesterdayBettingMoney) * 1000 <= bets);
  // Without a matching rule, or an entry for this level, the rate is 0 and so is the bonus.
  const rate = rule?.levelNumRules[account.vipLevel] ?? '0';
  account.bonus = { day, bets, rate };
  // With gift type 1 the rate is an amount in 元: "8" gives 8,000. Otherwise it is a percentage,
  // rounded down to hundredths of a 元: bets of 1,234,500 at "0.5" give 6,170, not 6,172.5. The
  // assignment replaces an unclaimed bonus of an earlier day, whereas VIP gifts add up.
  account.gifts.daily =
    giftType === 1 ? Number(rate) * 1000 : Math.floor((bets * Number(rate)) / 1000) * 10;
};

export const giftMethods: Methods = {
  'get.vip.lv': member([], ({ state, account }) => {
    const integral = reachLevel(state, account);
    const current = levels[account.vipLevel];
    // At the highest level there is no next one, so the current level stands in for it.
    const next = levels[account.vipLevel + 1] ?? current;
    const goal = next?.upIntegral ?? integral;
    // Progress counts from zero points, not from the current level: 5,000 points at level 1 are 50
    // % of the 10,000 for level 2, with 5,000 still to go. At the highest level the caps give 100
    // % and 0.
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

  'receive.vip.gift.money': member([], ({ state, account }) => {
    // Gifts of levels reached since the last call must be added first, or the claim would miss
    // them.
    reachLevel(state, account);
    return claimGift(state, account, 'vip', 'VIP礼金');
  }),

  'vip.today.plus.gift.money': member([], ({ state, account }) => {
    renewBonus(state, account);
    return {
      currentVipLv: `VIP${account.vipLevel}`,
      giftMoney: decimal(account.gifts.daily),
      yesterdayTotalBettingMoney: decimal(account.bonus.bets),
      giftRate: account.bonus.rate,
    };
  }),

  'receive.vip.today.plus.gift.money': member([], ({ state, account }) => {
    renewBonus(state, account);
    return claimGift(state, account, 'daily', '每日加奖');
  }),

  'user.sign': member([], ({ state, account }) => {
    const today = formatDay(state.clock.now());
    if (account.lastSignDay === today) throw new Refusal('signed_already', '您今天已经签到');
    // Recorded before the payment, so another call on the same day is refused.
    account.lastSignDay = today;
    // 500 thousandths are the 0.50 元 named in the answer's fixed text; the two must change
    // together.
    state.ledger.change(account, 500, 'CASH_GIFT', '每日签到');
    return '签到成功，获得0.50元';
  }),
};
