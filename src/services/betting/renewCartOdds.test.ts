import { expect, it, vi } from 'vitest';
import { computePrepareOrder } from '../../domain/bets/computePrepareOrder';
import { PrepareOrder } from '../../domain/bets/PrepareOrder';
import { LotteryData } from '../../domain/lottery/LotteryData';
import type { PlayMode } from '../../domain/playmodes/PlayMode';
import { loadCatalogue } from '../../domain/playmodes/PlayModeData';
import { LotteryBuyApi } from '../../server/apis/LotteryBuyApi';
import { PrepareOrderListAction } from '../../store/slices/prepareOrderList';
import { store } from '../../store/store';
import { loadPricedPlayModes } from './loadPricedPlayModes';
import { removeFromCart } from './removeFromCart';
import { renewCartOdds } from './renewCartOdds';

const askOdds = vi.spyOn(LotteryBuyApi, 'getPlayModeBonus');

const readCart = () =>
  store.getState().prepareOrderList.map(({ localId, maxUserBonus }) => [localId, maxUserBonus]);

const price = (playModes: readonly PlayMode[], bonus: number): readonly PlayMode[] =>
  playModes.map((mode) => ({
    ...mode,
    subPlayModelList: mode.subPlayModelList.map((sub) => ({ ...sub, bonus })),
  }));

/** Creates an order of one number for 30 角, with a rebate of 5 %. */
const createOrder = async (lotteryId = 1027) => {
  const lottery = LotteryData.listInfos.find(({ id }) => id === lotteryId);
  const catalogue = price(await loadCatalogue(lotteryId), 9.8);
  const mode = catalogue.find(({ name }) => name === '定位胆');
  const sub = mode?.subPlayModelList[0];
  if (!lottery || !mode || !sub) throw new RangeError('no such bet');
  const bars = sub.selectRowList.map((_, row) => (row === 0 ? ['3'] : []));
  const order = computePrepareOrder(lottery, sub, { bars, positions: [] });
  const staked = PrepareOrder.setReturnRatio(PrepareOrder.setUnitMoney(order, 30, 1), 5);
  return PrepareOrder.clone(
    PrepareOrder.lockExpectPlayModeCode(staked, '2027404', `${mode.name}-${sub.name}`, sub.code),
  );
};

it('updates orders to the present odds and changes nothing else', async () => {
  const order = await createOrder();
  store.dispatch(PrepareOrderListAction({ type: 'set', data: [order] }));

  askOdds.mockImplementation(async (id) => price(await loadCatalogue(id), 9.8));
  expect(await renewCartOdds()).toBe(false);
  askOdds.mockRejectedValueOnce(new SyntaxError('garbage'));
  expect(await renewCartOdds()).toBe(false);
  expect(store.getState().prepareOrderList).toEqual([order]);

  askOdds.mockImplementation(async (id) => price(await loadCatalogue(id), 9.6));
  expect(await renewCartOdds()).toBe(true);
  const [renewed] = store.getState().prepareOrderList;
  expect(renewed).toEqual({
    ...order,
    bonusList: [{ odds: 9.6, times: 1 }],
    userBonus: [{ odds: 9.12, times: 1 }],
    userBonusString: '9.120',
    minUserBonus: 9.12,
    maxUserBonus: 9.12,
    winMoneyText: '27.360',
  });
});

it('keeps an order deleted that the member removed while the odds were loading', async () => {
  const orders = [await createOrder(), await createOrder(), await createOrder()] as const;
  const [first, second, third] = orders;
  store.dispatch(PrepareOrderListAction({ type: 'set', data: orders }));
  let answer = (_: readonly PlayMode[]) => {};
  askOdds.mockImplementationOnce(() => new Promise((resolve) => (answer = resolve)));
  const renewing = renewCartOdds();
  removeFromCart([second]);
  answer(price(await loadCatalogue(1027), 9.6));
  expect(await renewing).toBe(true);
  expect(readCart()).toEqual([
    [first.localId, 9.12],
    [third.localId, 9.12],
  ]);
});

it('gives each order the odds of its own lottery', async () => {
  const orders = [await createOrder(1027), await createOrder(1029)] as const;
  store.dispatch(PrepareOrderListAction({ type: 'set', data: orders }));
  askOdds.mockImplementation(async (id) => price(await loadCatalogue(id), 9.6));
  await loadPricedPlayModes(1027);
  expect(readCart()).toEqual([
    [orders[0].localId, 9.12],
    [orders[1].localId, 9.31],
  ]);
});
