import { readFigure } from '../json/read';
import { record } from '../json/record';

/** The user's own figures of the daily bonus, in the server's words. */
export interface VipTodayPlusGiftMoney extends ReturnType<typeof VipTodayPlusGiftMoney.fromJson> {}
export const VipTodayPlusGiftMoney = {
  fromJson: record({
    currentVipLv: readFigure,
    /** What can be claimed now. */
    giftMoney: readFigure,
    yesterdayTotalBettingMoney: readFigure,
    /** Percent. */
    giftRate: readFigure,
  }),
};
