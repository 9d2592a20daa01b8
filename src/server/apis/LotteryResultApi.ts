/*
 * Fetches draws and their results for one lottery at a time, and streaks for a minimum length.
 * Where the answer wraps the wanted value, a small reader in the call unpacks it, so callers get
 * the list or the draw directly.
 */
import { asMap, readLabel, required } from '../../domain/json/read';
import { record } from '../../domain/json/record';
import { CurrentPreviousExpectData } from '../../domain/lottery/CurrentPreviousExpectData';
import { LatelyOpenResults, readOpenResultList } from '../../domain/lottery/LatelyOpenResults';
import { readLongDragonList } from '../../domain/lottery/LotteryLongDragon';
import { LotteryResult } from '../../domain/lottery/LotteryResult';
import { HttpUtil } from '../HttpUtil';

export const LotteryResultApi = {
  // The clock is read when the answer is parsed, not when the request is sent. If the answer takes
  // 2 seconds, `Date.now()` is already 2 seconds past the moment of sending.
  getCurrentPreviousExpect: (lotteryId: number) =>
    HttpUtil.call('get.current.previous.expect', '1.0', { lotteryId }, (body) =>
      CurrentPreviousExpectData.fromJson(body, Date.now()),
    ),

  // `expect` and `lotteryCode` may be undefined, but both keys must be written out, so a caller
  // cannot forget them by accident.
  getLotteryResultByExpect: (params: {
    lotteryId: number;
    expect: string | undefined;
    lotteryCode: string | undefined;
  }) => HttpUtil.call('get.lottery.result.byexpect', '1.0', params, LotteryResult.fromJson),

  /** The draws after `endExpect`, or the newest for an empty text. */
  getLotteryResultPage: (params: { lotteryId: number; endExpect: string }) =>
    HttpUtil.call('get.lottery.result.page', '2.0', params, (body) =>
      required(readOpenResultList, asMap(body), 'openResultList'),
    ),

  getLatelyTenLotteryResult: (lotteryId: number) =>
    HttpUtil.call(
      'get.lately.opencode',
      '1.0',
      { lotteryId, limit: 10 },
      LatelyOpenResults.fromJson,
    ),

  /** The last draw of the day. */
  getLastLotteryExpect: (lotteryId: number) =>
    HttpUtil.call(
      'get.last.lottery.result',
      '1.0',
      { lotteryId },
      record({ shortExpect: readLabel }),
    ),

  /** Streaks of at least `minCount` draws. The server lists none below 3. */
  getLongDragonList: (minCount: number) =>
    HttpUtil.call('get.lottery.longDragon.list', '1.0', { minCount }, readLongDragonList),
};
