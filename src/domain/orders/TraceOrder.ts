import { type Enum, readEnum } from '../enums/Enum';
import type { Json } from '../json/parseJson';
import { asMap, readFigure, readInteger, readLabel, readMap, required } from '../json/read';
import { type Money, readMoney } from '../money/Money';

/** A bet planned over several draws. */
export interface TraceOrder {
  readonly id: string;
  readonly createdTime: number;
  readonly lotteryName: string;
  /** The first draw of the plan. */
  readonly startExpect: string;
  readonly traceNumber?: number | undefined;
  readonly totalTraceMoney?: Money | undefined;
  readonly playMode: string;
  readonly state: Enum;
  /** The draw of its latest line. */
  readonly expect: string;
}

export const TraceOrder = {
  fromJson(json: Json): TraceOrder {
    const map = asMap(json);
    return {
      id: readFigure(map, 'id'),
      createdTime: required(readInteger, map, 'createdTime'),
      lotteryName: readLabel(map, 'lotteryName'),
      startExpect: readLabel(map, 'startExpect'),
      traceNumber: readInteger(map, 'traceNumber'),
      totalTraceMoney: readMoney(map, 'totalTraceMoney'),
      playMode: readLabel(map, 'playMode'),
      state: required(readEnum, map, 'state'),
      expect: readLabel(readMap(map, 'lastDetail') ?? {}, 'expect'),
    };
  },
};
