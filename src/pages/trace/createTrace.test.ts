// @vitest-environment jsdom
import { expect, it, vi } from 'vitest';
import { computePrepareOrder } from '../../domain/bets/computePrepareOrder';
import { PrepareOrder } from '../../domain/bets/PrepareOrder';
import { CurrentPreviousExpectData } from '../../domain/lottery/CurrentPreviousExpectData';
import { LotteryData } from '../../domain/lottery/LotteryData';
import { loadCatalogue } from '../../domain/playmodes/PlayModeData';
import { LotteryBuyApi } from '../../server/apis/LotteryBuyApi';
import { LotteryOrderApi } from '../../server/apis/LotteryOrderApi';
import { RefreshAuthInfoAction } from '../../store/slices/authInfo';
import { RefreshCurrentPreviousExpectDataMapAction } from '../../store/slices/currentPreviousExpectDataMap';
import { PrepareOrderListAction } from '../../store/slices/prepareOrderList';
import { store } from '../../store/store';
import { showToast } from '../../ui/dialog/showToast';
import { createTrace } from './createTrace';

vi.mock('../../ui/dialog/showToast', () => ({ showToast: vi.fn() }));
const askOdds = vi.spyOn(LotteryBuyApi, 'getPlayModeBonus');
const buyPlan = vi.spyOn(LotteryOrderApi, 'saveLotteryOrderPlan').mockResolvedValue(true);

const price = async (bonus: number) =>
  (await loadCatalogue(1027)).map((mode) => ({
    ...mode,
    subPlayModelList: mode.subPlayModelList.map((sub) => ({ ...sub, bonus })),
  }));

/** Adds an order of five numbers at 9.8 to the cart. */
const fillCart = async () => {
  const lottery = LotteryData.listInfos.find(({ id }) => id === 1027);
  const mode = (await price(9.8)).find(({ name }) => name === '定位胆');
  const sub = mode?.subPlayModelList[0];
  if (!lottery || !mode || !sub) throw new Error('no such bet');
  const bars = sub.selectRowList.map((_, row) => (row === 0 ? ['1', '2', '3', '4', '5'] : []));
  const order = PrepareOrder.lockExpectPlayModeCode(
    PrepareOrder.setUnitMoney(computePrepareOrder(lottery, sub, { bars, positions: [] }), 1, 0),
    '2027404',
    `${mode.name}-${sub.name}`,
    sub.code,
  );
  store.dispatch(PrepareOrderListAction({ type: 'set', data: [order] }));
  const now = Date.now();
  const times = { betStartTime: now, betStopTime: now + 1e6, opentime: now + 1e6 };
  const draw = { expect: '2027404', shortExpect: '404', ...times };
  const data = CurrentPreviousExpectData.fromJson({ currentResultPlan: draw }, now);
  store.dispatch(RefreshCurrentPreviousExpectDataMapAction({ lotteryId: 1027, data }));
  return order;
};

it('buys a plan only at the odds that the member has seen', async () => {
  store.dispatch(RefreshAuthInfoAction({ id: '7', sid: 'S1', loginTime: 0 }));
  const trace = createTrace(await fillCart());
  const seen = trace.change({ traceModel: 'auto', traceNumber: 3 }).plan?.traceTotalCost ?? 0;

  askOdds.mockResolvedValue(await price(8));
  await trace.buy(() => {});
  expect(buyPlan).not.toHaveBeenCalled();
  expect(showToast).toHaveBeenLastCalledWith(expect.stringContaining('赔率或内容已更新'), 'long');
  expect(trace.change({}).plan?.traceTotalCost).toBeGreaterThan(seen);

  askOdds.mockRejectedValueOnce(new TypeError('lost'));
  await trace.buy(() => {});
  expect(buyPlan).not.toHaveBeenCalled();

  await trace.buy(() => {});
  expect(buyPlan).toHaveBeenCalledOnce();
});
