import { Money } from '../../domain/money/Money';
import { VipLvApi } from '../../server/apis/VipLvApi';
import { shareLoad } from '../../store/shareLoad';
import { VipTodayPlusGiftMoneyAction } from '../../store/slices/vipTodayPlusGiftMoney';
import { store } from '../../store/store';
import { renewBalanceAfter } from './balance';

/** The member's VIP level, and what it brings. */
export const vipStatus = shareLoad(VipLvApi.getVipLvInfo);

/** The daily gift that waits for the member. */
export const vipGift = shareLoad(VipLvApi.vipTodayPlusGiftMoney, {
  takeOver: (gift) => store.dispatch(VipTodayPlusGiftMoneyAction(gift)),
});

/** Gives the server's words on a payment. After a failure the server is asked what still waits. */
const claim = async (payment: Promise<string>, figures: { readonly reload: () => unknown }) => {
  try {
    return await renewBalanceAfter(payment);
  } catch (error) {
    figures.reload();
    throw error;
  }
};

/** Pays out the gifts of the VIP levels. From now on none waits, until the server says otherwise. */
export const claimVipGifts = () => {
  const { value } = vipStatus.state.get();
  if (value) vipStatus.set({ ...value, totalGiftMoney: Money.zero });
  return claim(VipLvApi.receiveVipGiftMoney(), vipStatus);
};

export const claimDailyGift = () => claim(VipLvApi.receiveVipTodayPlusGiftMoney(), vipGift);
