import { type Enum, readEnum } from '../enums/Enum';
import type { Json } from '../json/parseJson';
import { asMap, readInteger, readLabel, required } from '../json/read';

/** One bet of an invited user. Its amounts are texts in 元. */
export interface UserBrokerageBettingOrder {
  readonly id: string;
  readonly userName: string;
  readonly createdTime: number;
  readonly lotteryName: string;
  readonly expect: string;
  readonly totalMoney: string;
  readonly playMode: string;
  readonly winningMoney: string;
  readonly state: Enum;
  readonly awardResult: Enum;
}

export const UserBrokerageBettingOrder = {
  fromJson(json: Json): UserBrokerageBettingOrder {
    const map = asMap(json);
    return {
      id: readLabel(map, 'id'),
      userName: readLabel(map, 'userName'),
      createdTime: required(readInteger, map, 'createdTime'),
      lotteryName: readLabel(map, 'lotteryName'),
      expect: readLabel(map, 'expect'),
      totalMoney: readLabel(map, 'totalMoney'),
      playMode: readLabel(map, 'playMode'),
      winningMoney: readLabel(map, 'winningMoney'),
      state: required(readEnum, map, 'state'),
      awardResult: required(readEnum, map, 'awardResult'),
    };
  },
};
