import type { JsonMap } from '../json/parseJson';
import { needed, readFlag, readInteger, readText } from '../json/read';
import { record } from '../json/record';
import { DateUtil } from '../time/DateUtil';
import { readOpenCodeSplits } from './OpenCodeSplit';

const readShownTime = (map: JsonMap, key: string) => {
  const time = readInteger(map, key);
  return time === undefined ? undefined : DateUtil.formatDateTimeFromMilliseconds(time);
};

/** The result of a draw. */
export const drawnNumbers = {
  opencode: readText,
  /** Absent until the result is known. */
  listOpenCodeSplit: readOpenCodeSplits,
  /** "yyyy-MM-dd HH:mm:ss" on the device's clock. */
  realOpentime: readShownTime,
};

/** A draw: its number, its times in epoch milliseconds and, once drawn, its result. */
export interface LotteryResultPlan extends ReturnType<typeof LotteryResultPlan.fromJson> {}
export const LotteryResultPlan = {
  fromJson: record({
    expect: readText,
    shortExpect: readText,
    lotteryCode: readText,
    ...drawnNumbers,
    betStartTime: needed(readInteger),
    betStopTime: needed(readInteger),
    opentime: needed(readInteger),
    /** Whether it is the last draw of its day. */
    lastExpect: readFlag,
  }),
};
