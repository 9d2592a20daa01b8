import type { Json } from '../json/parseJson';
import { member, orElse, readInteger } from '../json/read';
import { record } from '../json/record';
import { LotteryInfo } from './LotteryInfo';
import { LotteryResultPlan } from './LotteryResultPlan';

/** The current and the previous draw of one lottery. */
export interface CurrentPreviousExpectData extends ReturnType<typeof fromJson> {}
const fromJson = (json: Json, now: number) =>
  record({
    /** Server clock minus device clock at the time of the answer. Absent if the answer contained no time. */
    localTimeDifference: (map) => {
      const serverTime = readInteger(map, 'myServerTime');
      return serverTime === undefined ? undefined : serverTime - now;
    },
    /** How many seconds the lottery's official clock is behind the server's. */
    reviseSecondsToOfficial: orElse(readInteger, 0),
    currentResultPlan: member(LotteryResultPlan.fromJson),
    previousResultPlan: member(LotteryResultPlan.fromJson),
    lotteryInfo: member(LotteryInfo.fromJson),
  })(json);

export const CurrentPreviousExpectData = {
  /** `now` is the device's clock, in epoch milliseconds. */
  fromJson,

  /** The present time on the lottery's official clock, which its draw times refer to. */
  getOfficialServerTimeMilliSeconds: (
    data: Pick<CurrentPreviousExpectData, 'reviseSecondsToOfficial'>,
    serverTime: number,
  ): number => serverTime - data.reviseSecondsToOfficial * 1000,
};
