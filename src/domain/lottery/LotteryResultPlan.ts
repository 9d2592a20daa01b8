import type { Json, JsonMap } from '../json/parseJson';
import { asMap, readFlag, readInteger, readText, required } from '../json/read';
import { DateUtil } from '../time/DateUtil';
import { type OpenCodeSplit, readOpenCodeSplits } from './OpenCodeSplit';

/** The result of a draw. */
export interface DrawnNumbers {
  readonly opencode?: string | undefined;
  /** Absent until the result is known. */
  readonly listOpenCodeSplit?: readonly OpenCodeSplit[] | undefined;
  /** "yyyy-MM-dd HH:mm:ss" on the device's clock. */
  readonly realOpentime?: string | undefined;
}

/** One draw: its number, its times in epoch milliseconds and, once drawn, its result. */
export interface LotteryResultPlan extends DrawnNumbers {
  readonly expect?: string | undefined;
  readonly shortExpect?: string | undefined;
  readonly lotteryCode?: string | undefined;
  readonly betStartTime: number;
  readonly betStopTime: number;
  readonly opentime: number;
  /** The last draw of its day. */
  readonly lastExpect?: boolean | undefined;
}

export const readDrawnNumbers = (map: JsonMap): DrawnNumbers => {
  const realOpentime = readInteger(map, 'realOpentime');
  return {
    opencode: readText(map, 'opencode'),
    listOpenCodeSplit: readOpenCodeSplits(map, 'listOpenCodeSplit'),
    realOpentime:
      realOpentime === undefined
        ? undefined
        : DateUtil.formatDateTimeFromMilliseconds(realOpentime),
  };
};

export const LotteryResultPlan = {
  fromJson(json: Json): LotteryResultPlan {
    const map = asMap(json);
    return {
      expect: readText(map, 'expect'),
      shortExpect: readText(map, 'shortExpect'),
      lotteryCode: readText(map, 'lotteryCode'),
      ...readDrawnNumbers(map),
      betStartTime: required(readInteger, map, 'betStartTime'),
      betStopTime: required(readInteger, map, 'betStopTime'),
      opentime: required(readInteger, map, 'opentime'),
      lastExpect: readFlag(map, 'lastExpect'),
    };
  },
};
