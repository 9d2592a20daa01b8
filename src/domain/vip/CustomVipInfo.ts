import { member, needed, orElse, readInteger, readLabel, readListOf } from '../json/read';
import { record } from '../json/record';
import { readAmount, readMoney } from '../money/Money';

const readVipLv = record({
  levelNum: orElse(readInteger, 0),
  /** The growth points needed for the level. */
  upIntegral: orElse(readInteger, 0),
  /** The bonus for reaching the level. */
  upGiftMoney: readAmount,
});

const readGiftInfo = record({
  giftName: readLabel,
  giftMoney: readAmount,
});

/** The user's VIP level and progress. */
export interface CustomVipInfo extends ReturnType<typeof fromJson> {}
const fromJson = record({
  /** Progress to the next level, in per cent. */
  nextVipProgress: orElse(readInteger, 0),
  integral: orElse(readInteger, 0),
  differNextVipIntegral: orElse(readInteger, 0),
  totalGiftMoney: readMoney,
  upGiftMoney: readAmount,
  currentVipLv: needed(member(readVipLv)),
  nextVipLv: needed(member(readVipLv)),
  listUserVipGiftInfo: needed(readListOf(readGiftInfo)),
  listVipLvInfo: needed(readListOf(readVipLv)),
});

export const CustomVipInfo = {
  fromJson,
};
