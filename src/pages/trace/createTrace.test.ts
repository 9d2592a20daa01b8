// @vitest-environment jsdom
import { beforeEach, expect, it, vi } from 'vitest';
import { computePrepareOrder } from '../../domain/bets/computePrepareOrder';
import { PrepareOrder } from '../../domain/bets/PrepareOrder';
import { CurrentPreviousExpectData } from '../../domain/lottery/CurrentPreviousExpectData';
import { LotteryData } from '../../domain/lottery/LotteryData';
import { loadCatalogue } from '../../domain/playmodes/PlayModeData';
import { LotteryBuyApi } from '../../server/apis/LotteryBuyApi';
import { LotteryOrderApi } from '../../server/apis/LotteryOrderApi';
import { awaitPayouts } from '../../services/betting/awaitPayouts';
import { RefreshAuthInfoAction } from '../../store/slices/authInfo';
import { RefreshCurrentPreviousExpectDataMapAction } from '../../store/slices/currentPreviousExpectDataMap';
import { PrepareOrderListAction } from '../../store/slices/prepareOrderList';
import { store } from '../../store/store';
import { showToast } from '../../ui/dialog/showToast';
import { createTrace, type Trace } from './createTrace';

vi.mock('../../ui/dialog/showToast', () => ({ showToast: vi.fn() }));
// Replaced so that the tests can read which orders and which member it gets, and can act at the
// very moment it is called.
vi.mock('../../services/betting/awaitPayouts', () => ({ awaitPayouts: vi.fn() }));
const askOdds = vi.spyOn(LotteryBuyApi, 'getPlayModeBonus');
const buyPlan = vi.spyOn(LotteryOrderApi, 'saveLotteryOrderPlan').mockResolvedValue(true);

/**
 * Returns a copy of the catalogue in which every bet has the same odds. The spreads leave the
 * loaded catalogue as it is. Serves both to build the order and as the server's answer about odds.
 */
const price = async (bonus: number) =>
  (await loadCatalogue(1027)).map((mode) => ({
    ...mode,
    subPlayModelList: mode.subPlayModelList.map((sub) => ({ ...sub, bonus })),
  }));

/**
 * Makes a draw the current one, such as 404 with the full number 2027404. Betting stops 1e6 ms
 * later, nearly 17 minutes, so the draw doesn't end during a test.
 */
const showDraw = (number: number) => {
  const now = Date.now();
  const times = { betStartTime: now, betStopTime: now + 1e6, opentime: now + 1e6 };
  const draw = { expect: `2027${number}`, shortExpect: String(number), ...times };
  const data = CurrentPreviousExpectData.fromJson({ currentResultPlan: draw }, now);
  store.dispatch(RefreshCurrentPreviousExpectDataMapAction({ lotteryId: 1027, data }));
};

const setCart = (data: readonly PrepareOrder[]) =>
  store.dispatch(PrepareOrderListAction({ type: 'set', data }));

/** Adds an order of five numbers at 9.8 to the cart, for draw 404. */
const fillCart = async (stake = 1, unit = 0) => {
  const lottery = LotteryData.listInfos.find(({ id }) => id === 1027);
  const mode = (await price(9.8)).find(({ name }) => name === '定位胆');
  const sub = mode?.subPlayModelList[0];
  if (!lottery || !mode || !sub) throw new Error('no such bet');
  // Only the first row gets numbers. The empty rows still count, which is why the content is sent
  // as "1,2,3,4,5||||".
  const bars = sub.selectRowList.map((_, row) => (row === 0 ? ['1', '2', '3', '4', '5'] : []));
  // Runs from the inside out: computes the order, sets a rebate of 5, then the stake, then ties it
  // to draw 404.
  const order = PrepareOrder.lockExpectPlayModeCode(
    PrepareOrder.setUnitMoney(
      PrepareOrder.setReturnRatio(computePrepareOrder(lottery, sub, { bars, positions: [] }), 5),
      stake,
      unit,
    ),
    '2027404',
    `${mode.name}-${sub.name}`,
    sub.code,
  );
  setCart([order]);
  // Without a current draw, `buy` would stop with a message instead of sending the plan.
  showDraw(404);
  return order;
};

let isPageOpen = true;
/**
 * The second callback reads the variable when it is called, so a test can close the page in the
 * middle of a purchase.
 */
const buy = (trace: Trace) =>
  trace.buy(
    () => {},
    () => isPageOpen,
  );

beforeEach(() => {
  isPageOpen = true;
  // Forgets the calls but keeps the answer `true`.
  buyPlan.mockClear();
  store.dispatch(RefreshAuthInfoAction({ id: '7', sid: 'S1', loginTime: 0 }));
});

it('buys a plan only at the odds that the member has seen', async () => {
  const trace = createTrace(await fillCart());
  // `change` also stores the choice, so the purchases below use these three draws.
  const seen = trace.change({ traceModel: 'auto', traceNumber: 3 }).plan?.traceTotalCost ?? 0;

  // The order was priced at 9.8. The check before the purchase loads 8, so the offer differs from
  // the confirmed one and nothing is sent.
  askOdds.mockResolvedValue(await price(8));
  await buy(trace);
  expect(buyPlan).not.toHaveBeenCalled();
  expect(showToast).toHaveBeenLastCalledWith(expect.stringContaining('赔率或内容已更新'), 'long');
  // A win pays less at 8, so reaching the same profit target costs more.
  expect(trace.change({}).plan?.traceTotalCost).toBeGreaterThan(seen);

  askOdds.mockRejectedValueOnce(new TypeError('lost'));
  await buy(trace);
  expect(buyPlan).not.toHaveBeenCalled();

  // The cart has had the odds of 8 since the first attempt, so the offer is the same before and
  // after the check.
  await buy(trace);
  expect(buyPlan).toHaveBeenCalledOnce();
});

it('buys an order at its own stake and rebate, starting with the draw that is on sale now', async () => {
  askOdds.mockResolvedValue(await price(9.8));
  // A stake of 20 in units of 0.1 is 2.0, the amount expected below.
  const order = await fillCart(20, 1);
  const trace = createTrace(order);
  trace.change({ traceNumber: 3, traceDoubleTimes: 2 });
  // Both values are the opposite of the defaults, so sending the defaults would fail the test.
  trace.stops.set({ stopIfWon: false, stopIfJumpout: true });
  // The order is still tied to 404, but `buy` replaces its draw with the current one.
  showDraw(405);
  await buy(trace);
  const bet = {
    lotteryId: 1027,
    bettingPlayMode: '定位胆-定位胆',
    bettingSubPlayModeCode: 'dwd_dwd',
    bettingContent: '1,2,3,4,5||||',
    returnRatio: 5,
    traceStartBettingEachMoney: '2.0',
    traceStartBettingMoneyUnit: '0.1',
    traceStartExpect: '2027405',
    traceNumber: 3,
    traceDoubleTimes: 2,
    stopIfWon: false,
    stopIfJumpout: true,
  };
  expect(buyPlan).toHaveBeenLastCalledWith({ ...bet, traceModelCode: 2 });
  // Three draws from 405 on give 405, 406 and 407. The buyer is the member logged in by
  // `beforeEach`.
  const [awaited, buyer] = vi.mocked(awaitPayouts).mock.lastCall ?? [];
  expect(awaited?.map((order) => order.expect)).toEqual(['2027405', '2027406', '2027407']);
  expect(buyer).toBe('7');

  // Each round expects only the target in use, so sending the other one as well would fail.
  for (const [traceByPercent, target] of [
    [true, { traceMinWonPercent: 12 }],
    [false, { traceMinWonAmount: 34 }],
  ] as const) {
    // The purchase before has removed the order from the cart.
    setCart([order]);
    trace.change({ traceModel: 'auto', traceByPercent, ...target });
    await buy(trace);
    expect(buyPlan).toHaveBeenLastCalledWith({ ...bet, traceModelCode: 3, ...target });
  }
});

it('buys nothing if the member has left, or what they confirmed has changed, while the odds were loading', async () => {
  const order = await fillCart();
  const trace = createTrace(order);
  trace.change({ traceNumber: 3 });
  // Holds back the odds until `change` has run, so that the change falls between the two readings
  // of the offer.
  const buyDuring = async (change: () => void) => {
    setCart([order]);
    let answer = (_: Awaited<ReturnType<typeof price>>) => {};
    askOdds.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
    const buying = buy(trace);
    // `buy` reads the confirmed offer before it sets this flag, so from here on a change comes too
    // late to be part of it.
    await vi.waitFor(() => expect(trace.isChecking.get()).toBe(true));
    change();
    // These are the odds that the order already has, so they can't be the reason for a refusal.
    answer(await price(9.8));
    await buying;
  };
  // The changes add up over the rounds: the draw stays 405 and the number stays 9. That does no
  // harm, as each round compares only with the offer at its own start.
  await buyDuring(() => showDraw(405));
  await buyDuring(() => trace.change({ traceNumber: 9 }));
  await buyDuring(() => trace.stops.set({ stopIfWon: false, stopIfJumpout: false }));
  // The cart was bought.
  await buyDuring(() => setCart([]));
  const logIn = (id: string) =>
    store.dispatch(RefreshAuthInfoAction({ id, sid: `S${id}`, loginTime: 0 }));
  await buyDuring(() => logIn('8'));
  await buyDuring(() => {
    isPageOpen = false;
  });
  expect(buyPlan).not.toHaveBeenCalled();
  isPageOpen = true;
  // The same steps without a change do buy, which shows that the refusals above came from the
  // changes.
  await buyDuring(() => {});
  expect(buyPlan).toHaveBeenCalledOnce();
});

it('buys one plan if the member taps again right after it has left the cart', async () => {
  askOdds.mockResolvedValue(await price(9.8));
  const trace = createTrace(await fillCart());
  trace.change({ traceNumber: 3 });
  let secondTap: Promise<void> | undefined;
  // Taps again from within the first purchase. `Once` matters: if the second tap got through, it
  // would count as a second call instead of tapping without end.
  vi.mocked(awaitPayouts).mockImplementationOnce(() => {
    secondTap = buy(trace);
  });
  await buy(trace);
  await secondTap;
  // Without this, the test would also pass if the second tap had never happened.
  expect(secondTap).toBeDefined();
  expect(buyPlan).toHaveBeenCalledOnce();
});
