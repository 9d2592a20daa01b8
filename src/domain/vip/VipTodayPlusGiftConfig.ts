import type { Json } from '../json/parseJson';
import {
  asFigures,
  asId,
  asListOf,
  asMap,
  member,
  readFigure,
  readFlag,
  readInteger,
  readLabel,
} from '../json/read';

/** The bonuses of everyone who has bet at least so much yesterday, by VIP level. */
export interface GiftRule {
  readonly yesterdayBettingMoney: string;
  readonly levelNumRules: Readonly<Record<string, string>>;
}

/** The daily bonus for VIP users. */
export interface VipTodayPlusGiftConfig {
  readonly openTodayGift: boolean;
  /** 1 is a fixed amount, 2 a rate. */
  readonly giftType?: number | undefined;
  readonly startTime: string;
  readonly endTime: string;
  readonly giftRule: readonly GiftRule[];
  readonly explain: string;
  /** The grades that it is offered to. */
  readonly userGrades: readonly string[];
}

const readGiftRule = (json: Json): GiftRule => {
  const map = asMap(json);
  return {
    yesterdayBettingMoney: readFigure(map, 'yesterdayBettingMoney'),
    levelNumRules: member(asFigures)(map, 'levelNumRules') ?? {},
  };
};

export const VipTodayPlusGiftConfig = {
  fromJson(json: Json): VipTodayPlusGiftConfig {
    const map = asMap(json);
    return {
      openTodayGift: readFlag(map, 'openTodayGift') ?? false,
      giftType: readInteger(map, 'giftType'),
      startTime: readLabel(map, 'startTime'),
      endTime: readLabel(map, 'endTime'),
      giftRule: member(asListOf(readGiftRule))(map, 'giftRule') ?? [],
      explain: readLabel(map, 'explain'),
      userGrades: member(asListOf(asId))(map, 'userGrades') ?? [],
    };
  },
};
