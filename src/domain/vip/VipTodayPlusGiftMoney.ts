import type { Json } from '../json/parseJson';
import { asMap, readFigure } from '../json/read';

/** The user's own figures of the daily bonus, in the server's words. */
export interface VipTodayPlusGiftMoney {
  readonly currentVipLv: string;
  /** What can be claimed now. */
  readonly giftMoney: string;
  readonly yesterdayTotalBettingMoney: string;
  /** Percent. */
  readonly giftRate: string;
}

export const VipTodayPlusGiftMoney = {
  fromJson(json: Json): VipTodayPlusGiftMoney {
    const map = asMap(json);
    return {
      currentVipLv: readFigure(map, 'currentVipLv'),
      giftMoney: readFigure(map, 'giftMoney'),
      yesterdayTotalBettingMoney: readFigure(map, 'yesterdayTotalBettingMoney'),
      giftRate: readFigure(map, 'giftRate'),
    };
  },
};
