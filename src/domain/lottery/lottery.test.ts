import { describe, expect, it } from 'vitest';
import { CurrentPreviousExpectData } from './CurrentPreviousExpectData';
import { LatelyOpenResults } from './LatelyOpenResults';
import { LotteryData } from './LotteryData';
import { findLotteryFamily } from './LotteryFamily';
import { readLongDragonList } from './LotteryLongDragon';

const offer = (lotteryId: number, sort: number, showIndex = true) => ({
  lotteryId,
  showIndex,
  isOpenToday: true,
  sort,
});

describe('LotteryData', () => {
  it('returns the lotteries on offer and the sorted home page', () => {
    const { lotteries, homeLotteries } = LotteryData.applyOffers([
      offer(1022, 9),
      offer(1033, 5, false),
      offer(1029, 2),
      offer(4711, 1),
    ]);
    expect(lotteries.map(({ id, sort }) => [id, sort])).toEqual([
      [1033, 0],
      [1029, 2],
      [1022, 9],
    ]);
    expect(homeLotteries.map(({ id, isOpenToday }) => [id, isOpenToday])).toEqual([
      [1029, true],
      [1022, true],
      [0, false],
    ]);
    expect(LotteryData.applyOffers([]).lotteries).toEqual([]);
  });

  it.each([
    ['ALL', 30],
    ['klc', 9],
    ['low', 8],
    ['11x5', 1],
  ])('lists the tab %s', (type, count) => {
    expect(LotteryData.filterByType(LotteryData.listInfos, type)).toHaveLength(count);
  });

  it('has a family for each lottery', () => {
    const ids = LotteryData.listInfos.map(({ id }) => id);
    expect(ids.filter((id) => !findLotteryFamily(id))).toEqual([]);
    expect(findLotteryFamily(1999)).toBeUndefined();
  });
});

describe('draws', () => {
  const plan = { expect: '7', betStartTime: 1, betStopTime: 2, opentime: 3 };

  it('distinguish the clocks of the device, the server and the lottery', () => {
    const data = CurrentPreviousExpectData.fromJson(
      { myServerTime: 15_000, reviseSecondsToOfficial: 3, previousResultPlan: plan },
      10_000,
    );
    expect(data).toMatchObject({ localTimeDifference: 5000, currentResultPlan: undefined });
    expect(data.previousResultPlan?.listOpenCodeSplit).toBeUndefined();
    expect(CurrentPreviousExpectData.getOfficialServerTimeMilliSeconds(data, 15_000)).toBe(12_000);
    expect(CurrentPreviousExpectData.fromJson({}, 10_000).localTimeDifference).toBeUndefined();
  });

  it('are rejected as a whole if one of them has no times', () => {
    const json = { currentResultPlan: plan, previousResultPlan: { ...plan, opentime: null } };
    expect(() => CurrentPreviousExpectData.fromJson(json, 0)).toThrow(
      'previousResultPlan.opentime: expected a value',
    );
  });

  it('are rejected, not empty, if the answer has no list', () => {
    expect(() => LatelyOpenResults.fromJson({ hk6BarAnimal: {} })).toThrow('openResultList');
  });

  it('include streaks only if the answer is a success', () => {
    expect(readLongDragonList({ success: true, list: [{ count: 8 }] })).toMatchObject([
      { count: 8, rowBars: [] },
    ]);
    expect(() => readLongDragonList({ success: false, list: [] })).toThrow('success');
  });
});
