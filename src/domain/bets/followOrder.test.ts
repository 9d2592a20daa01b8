/*
 * Checks that an order written out as shared text can be rebuilt into the same order. The first
 * test makes a random bet for each sub play mode of each listed lottery, sends its content through
 * followOrder and compares the results. The others use one fixed bet to check the limits of the
 * rebate, the reading of the stake and the contents that must be rejected. Since bars have
 * different prices, a bet rebuilt on the wrong bar can show up in its odds as well.
 */
import { describe, expect, it } from 'vitest';
import { LotteryData } from '../lottery/LotteryData';
import { SharedOrder } from '../orders/SharedOrder';
import type { PlayMode } from '../playmodes/PlayMode';
import { loadCatalogue } from '../playmodes/PlayModeData';
import { computePrepareOrder } from './computePrepareOrder';
import { followOrder } from './followOrder';
import { Selection } from './Selection';
import { selectOneBetByRandom } from './selectOneBetByRandom';

/** Prices each bar differently. */
const price = (playModes: readonly PlayMode[]): readonly PlayMode[] =>
  playModes.map((mode) => ({
    ...mode,
    subPlayModelList: mode.subPlayModelList.map((sub) => ({
      ...sub,
      bonus: 9.8,
      selectRowList: sub.selectRowList.map((row) => ({
        ...row,
        ...(row.bonus && { bonus: row.bonus.map((_, index) => (index + 2) * 10) }),
        rowBars: row.rowBars.map((bar, index) => ({ ...bar, bonus: index + 2 })),
      })),
    })),
  }));

/**
 * The content ticks 3 and 8 in the first of five rows, which makes 2 bets. Tests override single
 * fields.
 */
const share = (changes = {}) =>
  SharedOrder.fromJson({
    lotteryId: 1027,
    expect: '20270101001',
    subPlayModeCode: 'dwd_dwd',
    playMode: '定位胆-定位胆',
    bettingContent: '3,8||||',
    totalCount: 2,
    userBonus: '9.8',
    unitMoney: '2.00',
    returnRatio: 5,
    ...changes,
  });

describe('a shared bet', () => {
  it.each(LotteryData.listInfos)('of $name is rebuilt unchanged', async (lottery) => {
    const playModes = price(await loadCatalogue(lottery.id));
    // The name joins mode and sub play mode with "-", the form that followOrder compares to tell
    // apart sub play modes with the same code.
    const subs = playModes.flatMap((mode) =>
      mode.subPlayModelList.map((sub) => ({ sub, playMode: `${mode.name}-${sub.name}` })),
    );
    for (const { sub, playMode } of subs) {
      let step = 0;
      // A fixed sequence, 0.37, 0.74, 0.11 and so on, replaces real randomness. It restarts for
      // each sub play mode, so a failure repeats with the same bars.
      const random = () => {
        step += 1;
        return (step * 0.37) % 1;
      };
      const ticked = selectOneBetByRandom(lottery, sub, Selection.initial(sub), random);
      const order = computePrepareOrder(lottery, sub, ticked);
      // followOrder returns undefined for an order without bets, so there would be nothing to
      // compare.
      if (order.totalCount === 0) continue;
      const { bettingContent, totalCount, bonusList, rowCheckedBarList } = order;
      const shared = share({ subPlayModeCode: sub.code, playMode, bettingContent, totalCount });
      expect(
        followOrder(lottery, playModes, shared),
        `${playMode} ${bettingContent}`,
      ).toMatchObject({
        bettingContent,
        totalCount,
        bonusList,
        rowCheckedBarList,
        bettingPlayMode: playMode,
      });
    }
  });

  it.each([
    [-5, 0],
    [1000, 20],
  ])('with a rebate of %i %% is followed with %i %%', async (returnRatio, allowed) => {
    const lottery = LotteryData.listInfos.find(({ id }) => id === 1027);
    const playModes = price(await loadCatalogue(1027));
    if (!lottery) throw new Error('unknown');
    expect(followOrder(lottery, playModes, share({ returnRatio }))?.returnRatio).toBe(allowed);
  });

  it.each([
    ['2.00', 2, '元', 4],
    ['0.5', 5, '角', 1],
    ['0.15', 15, '分', 0.3],
    ['0.001', 0, '元', 0],
    ['1e3', 0, '元', 0],
  ])('at %s 元 a bet is one of %s %s', async (unitMoney, count, unit, total) => {
    const lottery = LotteryData.listInfos.find(({ id }) => id === 1027);
    const playModes = price(await loadCatalogue(1027));
    if (!lottery) throw new Error('unknown');
    // The total is the stake times 2 bets: 15 分 are 0.15 元, which makes 0.3. An amount below one 分
    // or in exponent form leaves no stake, but the bet itself is kept. Odds of 9.8 less a rebate
    // of 5 % are 9.31.
    expect(followOrder(lottery, playModes, share({ unitMoney }))).toMatchObject({
      unitMoneyCount: count,
      moneyUnitText: unit,
      totalMoney: total,
      returnRatio: 5,
      userBonusString: '9.310',
    });
    // In turn: a text that the row doesn't have, a bar beyond the last row, a position that isn't
    // offered, and no bars at all.
    for (const bettingContent of ['10||||', '3||||||||3', '(万位)3||||', '||||'])
      expect(followOrder(lottery, playModes, share({ bettingContent }))).toBeUndefined();
    // A bet on a streak.
    expect(followOrder(lottery, playModes, share({ bettingContent: '3|||||' }))?.totalCount).toBe(
      1,
    );
  });
});
