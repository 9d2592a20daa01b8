import type { Json } from '../json/parseJson';
import { member, orElse, readInteger } from '../json/read';
import { record } from '../json/record';
import { LotteryInfo } from './LotteryInfo';
import { LotteryResultPlan } from './LotteryResultPlan';

/** The current and the previous draw of one lottery. */
export interface CurrentPreviousExpectData extends ReturnType<typeof fromJson> {}
const fromJson = (json: Json, now: number) =>
  record({
    /** Server clock minus device clock when this was read; absent when the answer didn't tell the time. */
    localTimeDifference: (map) => {
      const serverTime = readInteger(map, 'myServerTime');
      return serverTime === undefined ? undefined : serverTime - now;
    },
    /** How far the lottery's official clock runs behind the server's. */
    reviseSecondsToOfficial: orElse(readInteger, 0),
    currentResultPlan: member(LotteryResultPlan.fromJson),
    previousResultPlan: member(LotteryResultPlan.fromJson),
    lotteryInfo: member(LotteryInfo.fromJson),
  })(json);

export const CurrentPreviousExpectData = {
  /** `now` is the device's clock, in epoch milliseconds. */
  fromJson,

  /** The time on the lottery's official clock, to which its draw times belong. */
  getOfficialServerTimeMilliSeconds: (
    data: Pick<CurrentPreviousExpectData, 'reviseSecondsToOfficial'>,
    serverTime: number,
  ): number => serverTime - data.reviseSecondsToOfficial * 1000,
};
