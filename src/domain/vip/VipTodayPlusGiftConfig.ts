import {
  asFigures,
  asId,
  member,
  orElse,
  readFigure,
  readFlag,
  readInteger,
  readLabel,
  readListOf,
} from '../json/read';
import { record } from '../json/record';

/** The daily bonuses by VIP level, for users whose bets yesterday reached a minimum. */
export interface GiftRule extends ReturnType<typeof readGiftRule> {}
const readGiftRule = record({
  yesterdayBettingMoney: readFigure,
  levelNumRules: orElse(member(asFigures), {}),
});

/** The daily bonus for VIP users. */
export interface VipTodayPlusGiftConfig
  extends ReturnType<typeof VipTodayPlusGiftConfig.fromJson> {}
export const VipTodayPlusGiftConfig = {
  fromJson: record({
    openTodayGift: orElse(readFlag, false),
    /** 1 is a fixed amount, 2 a rate. */
    giftType: readInteger,
    giftRule: orElse(readListOf(readGiftRule), []),
    explain: readLabel,
    /** The VIP grades that get the bonus. */
    userGrades: orElse(readListOf(asId), []),
  }),
};
