import { Money } from '../../domain/money/Money';
import { VipLvApi } from '../../server/apis/VipLvApi';
import { claimGift } from './claimGift';
import { vipGift, vipStatus } from './vip';

/** Pays out the gifts of the VIP levels. */
export const claimVipGifts = () =>
  claimGift({
    kind: 'vipGifts',
    send: VipLvApi.receiveVipGiftMoney,
    figures: vipStatus,
    markClaimed: (status) => ({ ...status, totalGiftMoney: Money.zero }),
  });

export const claimDailyGift = () =>
  claimGift({
    kind: 'dailyGift',
    send: VipLvApi.receiveVipTodayPlusGiftMoney,
    figures: vipGift,
  });
