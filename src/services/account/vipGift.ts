import { VipLvApi } from '../../server/apis/VipLvApi';
import { shareLoad } from '../../store/shareLoad';
import { VipTodayPlusGiftMoneyAction } from '../../store/slices/vipTodayPlusGiftMoney';
import { store } from '../../store/store';

/** The daily gift that waits for the member. */
export const vipGift = shareLoad(VipLvApi.vipTodayPlusGiftMoney, {
  takeOver: (gift) => store.dispatch(VipTodayPlusGiftMoneyAction(gift)),
});
