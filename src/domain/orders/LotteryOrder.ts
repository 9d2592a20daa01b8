import { type Enum, readEnum } from '../enums/Enum';
import { readJsonText } from '../json/jsonText';
import type { Json, JsonMap } from '../json/parseJson';
import { asMap, readId, readInteger, readLabel, required } from '../json/read';
import { type Money, readMoney } from '../money/Money';

/** One placed bet. */
export interface LotteryOrder {
  readonly id: string;
  readonly createdTime: number;
  readonly lotteryId?: number | undefined;
  readonly lotteryName: string;
  readonly expect: string;
  readonly totalMoney?: Money | undefined;
  readonly winningMoney?: Money | undefined;
  readonly returnMoney?: Money | undefined;
  /** The stake of one bet unit. */
  readonly preMoney?: Money | undefined;
  readonly playMode: string;
  readonly subPlayModeCode: string;
  /** The odds, in words. */
  readonly userBonus: string;
  readonly openCode: string;
  readonly returnRatio?: number | undefined;
  readonly quantity?: number | undefined;
  readonly bettingContent: string;
  /** The selection by row name. */
  readonly bettingContentDetail: JsonMap;
  readonly state: Enum;
  readonly awardResult: Enum;
}

const readDetail = readJsonText((json) => asMap(json));

export const LotteryOrder = {
  fromJson(json: Json): LotteryOrder {
    const map = asMap(json);
    return {
      id: readId(map, 'id'),
      createdTime: required(readInteger, map, 'createdTime'),
      lotteryId: readInteger(map, 'lotteryId'),
      lotteryName: readLabel(map, 'lotteryName'),
      expect: readLabel(map, 'expect'),
      totalMoney: readMoney(map, 'totalMoney'),
      winningMoney: readMoney(map, 'winningMoney'),
      returnMoney: readMoney(map, 'returnMoney'),
      preMoney: readMoney(map, 'preMoney'),
      playMode: readLabel(map, 'playMode'),
      subPlayModeCode: readLabel(map, 'subPlayModeCode'),
      userBonus: readLabel(map, 'userBonus'),
      openCode: readLabel(map, 'openCode'),
      returnRatio: readInteger(map, 'returnRatio'),
      quantity: readInteger(map, 'quantity'),
      bettingContent: readLabel(map, 'bettingContent'),
      bettingContentDetail: required(readDetail, map, 'bettingContentDetail'),
      state: required(readEnum, map, 'state'),
      awardResult: required(readEnum, map, 'awardResult'),
    };
  },
};
