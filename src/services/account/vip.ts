import { Money } from '../../domain/money/Money';
import { VipLvApi } from '../../server/apis/VipLvApi';
import { shareLoad } from '../../store/shareLoad';
import { VipTodayPlusGiftMoneyAction } from '../../store/slices/vipTodayPlusGiftMoney';
import { store } from '../../store/store';
import { claimGift } from './claimGift';

/** The member's VIP level, and what it brings. */
export const vipStatus = shareLoad(VipLvApi.getVipLvInfo);

/** The daily gift that waits for the member. */
export const vipGift = shareLoad(VipLvApi.vipTodayPlusGiftMoney, {
  takeOver: (gift) => store.dispatch(VipTodayPlusGiftMoneyAction(gift)),
});

/** Pays out the gifts of the VIP levels. */
export const claimVipGifts = () =>
  claimGift(VipLvApi.receiveVipGiftMoney(), vipStatus, (status) => ({
    ...status,
    totalGiftMoney: Money.zero,
  }));

export const claimDailyGift = () => claimGift(VipLvApi.receiveVipTodayPlusGiftMoney(), vipGift);
