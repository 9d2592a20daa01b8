import type { Json } from '../json/parseJson';
import { asMap, member, readInteger } from '../json/read';
import { LotteryInfo } from './LotteryInfo';
import { LotteryResultPlan } from './LotteryResultPlan';

/** The current and the previous draw of one lottery. */
export interface CurrentPreviousExpectData {
  /** Server clock minus device clock when this was read; absent when the answer didn't tell the time. */
  readonly localTimeDifference?: number | undefined;
  /** How far the lottery's official clock runs behind the server's. */
  readonly reviseSecondsToOfficial: number;
  readonly currentResultPlan?: LotteryResultPlan | undefined;
  readonly previousResultPlan?: LotteryResultPlan | undefined;
  readonly lotteryInfo?: LotteryInfo | undefined;
}

const readPlan = member(LotteryResultPlan.fromJson);
const readLotteryInfo = member(LotteryInfo.fromJson);

export const CurrentPreviousExpectData = {
  /** `now` is the device's clock, in epoch milliseconds. */
  fromJson(json: Json, now: number): CurrentPreviousExpectData {
    const map = asMap(json);
    const serverTime = readInteger(map, 'myServerTime');
    return {
      localTimeDifference: serverTime === undefined ? undefined : serverTime - now,
      reviseSecondsToOfficial: readInteger(map, 'reviseSecondsToOfficial') ?? 0,
      currentResultPlan: readPlan(map, 'currentResultPlan'),
      previousResultPlan: readPlan(map, 'previousResultPlan'),
      lotteryInfo: readLotteryInfo(map, 'lotteryInfo'),
    };
  },

  /** The time on the lottery's official clock, to which its draw times belong. */
  getOfficialServerTimeMilliSeconds: (
    data: Pick<CurrentPreviousExpectData, 'reviseSecondsToOfficial'>,
    serverTime: number,
  ): number => serverTime - data.reviseSecondsToOfficial * 1000,
};
