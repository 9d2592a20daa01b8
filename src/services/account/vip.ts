import { VipLvApi } from '../../server/apis/VipLvApi';
import { shareLoad } from '../../store/shareLoad';
import { VipTodayPlusGiftMoneyAction } from '../../store/slices/vipTodayPlusGiftMoney';
import { store } from '../../store/store';
import { atMidnight } from '../clock';
import { runLoad } from '../startUp/runLoad';

/** The member's VIP level and its benefits. */
export const vipStatus = shareLoad(VipLvApi.getVipLvInfo);

/** The daily gift that the member can claim. */
export const vipGift = shareLoad(VipLvApi.vipTodayPlusGiftMoney, {
  takeOver: (gift) => store.dispatch(VipTodayPlusGiftMoneyAction(gift)),
});

// The gift depends on the bets of the day before. A phone that slept over midnight may not be online yet.
atMidnight(() => store.getState().isLogin && runLoad(vipGift.reload));
