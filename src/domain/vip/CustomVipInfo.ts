import type { Json } from '../json/parseJson';
import { asListOf, asMap, member, readInteger, readLabel, required } from '../json/read';
import { Money, readMoney } from '../money/Money';

export interface VipLv {
  readonly levelNum: number;
  /** Growth points that reach it. */
  readonly upIntegral: number;
  /** Paid on reaching it. */
  readonly upGiftMoney: Money;
}

export interface GiftInfo {
  readonly giftName: string;
  readonly giftMoney: Money;
}

/** Where the user stands among the VIP levels. */
export interface CustomVipInfo {
  /** Percent of the way to the next level. */
  readonly nextVipProgress: number;
  readonly integral: number;
  readonly differNextVipIntegral: number;
  readonly totalGiftMoney: Money;
  readonly upGiftMoney: Money;
  readonly currentVipLv: VipLv;
  readonly nextVipLv: VipLv;
  readonly listUserVipGiftInfo: readonly GiftInfo[];
  readonly listVipLvInfo: readonly VipLv[];
}

const readVipLv = (json: Json): VipLv => {
  const map = asMap(json);
  return {
    levelNum: readInteger(map, 'levelNum') ?? 0,
    upIntegral: readInteger(map, 'upIntegral') ?? 0,
    upGiftMoney: readMoney(map, 'upGiftMoney') ?? Money.zero,
  };
};

const readGiftInfo = (json: Json): GiftInfo => {
  const map = asMap(json);
  return {
    giftName: readLabel(map, 'giftName'),
    giftMoney: readMoney(map, 'giftMoney') ?? Money.zero,
  };
};

const lowest = readVipLv({});

const initial: CustomVipInfo = {
  nextVipProgress: 0,
  integral: 0,
  differNextVipIntegral: 0,
  totalGiftMoney: Money.zero,
  upGiftMoney: Money.zero,
  currentVipLv: lowest,
  nextVipLv: lowest,
  listUserVipGiftInfo: [],
  listVipLvInfo: [],
};

export const CustomVipInfo = {
  /** What is shown until the server has answered. */
  initial,

  fromJson(json: Json): CustomVipInfo {
    const map = asMap(json);
    return {
      nextVipProgress: readInteger(map, 'nextVipProgress') ?? 0,
      integral: readInteger(map, 'integral') ?? 0,
      differNextVipIntegral: readInteger(map, 'differNextVipIntegral') ?? 0,
      totalGiftMoney: readMoney(map, 'totalGiftMoney') ?? Money.zero,
      upGiftMoney: readMoney(map, 'upGiftMoney') ?? Money.zero,
      currentVipLv: required(member(readVipLv), map, 'currentVipLv'),
      nextVipLv: required(member(readVipLv), map, 'nextVipLv'),
      listUserVipGiftInfo: required(member(asListOf(readGiftInfo)), map, 'listUserVipGiftInfo'),
      listVipLvInfo: required(member(asListOf(readVipLv)), map, 'listVipLvInfo'),
    };
  },
};
