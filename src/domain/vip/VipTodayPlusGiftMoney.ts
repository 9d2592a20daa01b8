import { readFigure } from '../json/read';
import { record } from '../json/record';

/** The user's daily bonus, as formatted by the server. */
export interface VipTodayPlusGiftMoney extends ReturnType<typeof VipTodayPlusGiftMoney.fromJson> {}
export const VipTodayPlusGiftMoney = {
  fromJson: record({
    currentVipLv: readFigure,
    /** The amount that can be claimed now. */
    giftMoney: readFigure,
    yesterdayTotalBettingMoney: readFigure,
    /** Percent. */
    giftRate: readFigure,
  }),
};
