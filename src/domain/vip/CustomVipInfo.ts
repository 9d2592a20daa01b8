import { member, needed, orElse, readInteger, readLabel, readListOf } from '../json/read';
import { record } from '../json/record';
import { readSum } from '../money/Money';

export interface VipLv extends ReturnType<typeof readVipLv> {}
const readVipLv = record({
  levelNum: orElse(readInteger, 0),
  /** Growth points that reach it. */
  upIntegral: orElse(readInteger, 0),
  /** Paid on reaching it. */
  upGiftMoney: readSum,
});

export interface GiftInfo extends ReturnType<typeof readGiftInfo> {}
const readGiftInfo = record({
  giftName: readLabel,
  giftMoney: readSum,
});

/** Where the user stands among the VIP levels. */
export interface CustomVipInfo extends ReturnType<typeof fromJson> {}
const fromJson = record({
  /** Percent of the way to the next level. */
  nextVipProgress: orElse(readInteger, 0),
  integral: orElse(readInteger, 0),
  differNextVipIntegral: orElse(readInteger, 0),
  totalGiftMoney: readSum,
  upGiftMoney: readSum,
  currentVipLv: needed(member(readVipLv)),
  nextVipLv: needed(member(readVipLv)),
  listUserVipGiftInfo: needed(readListOf(readGiftInfo)),
  listVipLvInfo: needed(readListOf(readVipLv)),
});

export const CustomVipInfo = {
  fromJson,
};
