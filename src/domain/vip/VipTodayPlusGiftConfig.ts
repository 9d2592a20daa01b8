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

/** The bonuses of everyone who has bet at least so much yesterday, by VIP level. */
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
    startTime: readLabel,
    endTime: readLabel,
    giftRule: orElse(readListOf(readGiftRule), []),
    explain: readLabel,
    /** The grades that it is offered to. */
    userGrades: orElse(readListOf(asId), []),
  }),
};
