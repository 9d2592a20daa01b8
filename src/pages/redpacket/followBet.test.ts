// @vitest-environment jsdom
import type { ReactElement } from 'react';
import { beforeEach, expect, it, vi } from 'vitest';
import type { PrepareOrder } from '../../domain/bets/PrepareOrder';
import { CurrentPreviousExpectData } from '../../domain/lottery/CurrentPreviousExpectData';
import { loadCatalogue } from '../../domain/playmodes/PlayModeData';
import { LotteryBuyApi } from '../../server/apis/LotteryBuyApi';
import { LotteryResultApi } from '../../server/apis/LotteryResultApi';
import { RefreshBettingConfigAction } from '../../store/slices/bettingConfig';
import { store } from '../../store/store';
import { Modal } from '../../ui/dialog/Modal';
import { showToast } from '../../ui/dialog/showToast';
import { followBet } from './followBet';

// Vitest moves this call above the imports, so followBet already gets the mock when it loads.
vi.mock('../../ui/dialog/showToast', () => ({ showToast: vi.fn() }));
/**
 * Keeps the dialog from really opening and records the element it was given, which the tests then
 * inspect.
 */
const openDialog = vi.spyOn(Modal, 'open').mockReturnValue({ close() {} } as never);

/**
 * Takes the real catalogue of the lottery and sets the same odds on each of its sub play modes, so
 * the bets are checked against true play modes at a known price.
 */
const offer = (bonus: number) =>
  vi.spyOn(LotteryBuyApi, 'getPlayModeBonus').mockImplementation(async (id) =>
    (await loadCatalogue(id)).map((mode) => ({
      ...mode,
      subPlayModelList: mode.subPlayModelList.map((sub) => ({ ...sub, bonus })),
    })),
  );

/**
 * A valid bet that the tests change one or two fields at a time. "3,8" picks two numbers in the
 * first of five places, which makes 2 bets, and at 20.00 each the total is 40.
 */
const shared = {
  lotteryId: 1027,
  expect: '2027404',
  subPlayModeCode: 'dwd_dwd',
  playMode: '定位胆-定位胆',
  bettingContent: '3,8||||',
  totalCount: 2,
  userBonus: '9.8',
  unitMoney: '20.00',
  returnRatio: 0,
};

beforeEach(() => {
  // Forgets earlier calls, which the checks on call counts and on the last call rely on.
  vi.clearAllMocks();
  // The usual odds are 10. A test that needs others calls offer again, and the later one holds.
  offer(10);
  const now = Date.now();
  // Sales opened 1,000 seconds ago and close in 1,000 seconds, so the draw is on sale while a test
  // runs.
  const times = { betStartTime: now - 1e6, betStopTime: now + 1e6, opentime: now + 1e6 };
  // Has the same number as the shared bet, which is why the bet counts as current unless a test
  // changes its number.
  const draw = { expect: '2027404', shortExpect: '404', ...times };
  const draws = CurrentPreviousExpectData.fromJson({ currentResultPlan: draw }, now);
  vi.spyOn(LotteryResultApi, 'getCurrentPreviousExpect').mockResolvedValue(draws);
  // These limits give the totals expected below: at most 500 for each bet and a payout of at most
  // 4000.
  store.dispatch(RefreshBettingConfigAction({ maxBetUnitMoney: 500, maxPayoutMoney: 4000 }));
});

// The second case cuts 9999 to the highest stake of 500, so 2 bets cost 1000, and lowers the
// return ratio to 20. In the third, 450 at odds of 10 would pay 4500; 400 pays just 4000, so the
// total is 800, and the ratio of -5 rises to 0.
it.each([
  ['as it was shared', {}, { bettingEachMoney: 20, returnRatio: 0, totalMoney: 40 }],
  [
    'within the highest stake',
    { unitMoney: '9999.00', returnRatio: 1000 },
    { returnRatio: 20, totalMoney: 1000 },
  ],
  [
    'within the highest payout',
    { unitMoney: '450.00', returnRatio: -5 },
    { returnRatio: 0, totalMoney: 800 },
  ],
])('offers a shared bet %s', async (_, changes, order) => {
  // The first call prepares the bet and the second, on the function it returns, opens the dialog.
  (await followBet({ ...shared, ...changes }))();
  const [dialog] = openDialog.mock.lastCall as [ReactElement<{ prepareOrder: PrepareOrder }>];
  // Compares just the listed fields, so each case names only what it is about.
  expect(dialog.props.prepareOrder).toMatchObject({
    expect: '2027404',
    shortExpect: '404',
    ...order,
  });
});

// Each case breaks one condition. "33" isn't a number that this play mode offers, and odds of 0
// mean that no bet could win.
it.each([
  ['of an earlier draw', { expect: '2027403' }, 10, '分享注单已截止投注，不可跟投'],
  ['without bets', { totalCount: 0 }, 10, '分享订单参数不全，不可跟投'],
  ['on unknown numbers', { bettingContent: '33||||' }, 10, '分享订单参数不全，不可跟投'],
  ['without odds', {}, 0, '赔率更新中，请稍后再试'],
])('refuses a shared bet %s', async (_, changes, odds, message) => {
  offer(odds);
  (await followBet({ ...shared, ...changes }))();
  expect(showToast).toHaveBeenCalledExactlyOnceWith(message);
  // A refusal must end with the toast and never go on to the confirmation.
  expect(openDialog).not.toHaveBeenCalled();
});
