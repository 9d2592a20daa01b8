import { expect, it, vi } from 'vitest';
import { findBuyRefusal } from '../../domain/bets/findBetRefusal';
import { HttpUtil } from '../../server/HttpUtil';
import { LotteryUtil } from '../lottery/LotteryUtil';
import { readSaleState } from './readSaleState';

const HOUR = 3_600_000;
const serverTime = Date.parse('2027-01-01T12:00:00+08:00');

it.each([-HOUR, 0, HOUR])('sells on a phone whose clock is %i ms off', async (fault) => {
  vi.useFakeTimers({ now: serverTime + fault });
  const plan = (number: number, begin: number) => ({
    expect: String(number),
    betStartTime: begin,
    betStopTime: begin + 50_000,
    opentime: begin + 60_000,
  });
  vi.spyOn(HttpUtil, 'call').mockImplementation(async (_method, _version, _params, read) =>
    read({
      myServerTime: serverTime,
      currentResultPlan: plan(102, serverTime - 10_000),
      previousResultPlan: plan(101, serverTime - 70_000),
    }),
  );
  await LotteryUtil.loadDraws(1033);
  expect(findBuyRefusal(readSaleState(1033, true), 1)).toBeUndefined();
  vi.useRealTimers();
});
