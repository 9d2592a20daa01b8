import { expect, it, vi } from 'vitest';
import { computePrepareOrder } from '../../domain/bets/computePrepareOrder';
import { PrepareOrder } from '../../domain/bets/PrepareOrder';
import { LotteryData } from '../../domain/lottery/LotteryData';
import type { PlayMode } from '../../domain/playmodes/PlayMode';
import { loadCatalogue } from '../../domain/playmodes/PlayModeData';
import { LotteryBuyApi } from '../../server/apis/LotteryBuyApi';
import { PrepareOrderListAction } from '../../store/slices/prepareOrderList';
import { store } from '../../store/store';
import { renewCartOdds } from './renewCartOdds';

const askOdds = vi.spyOn(LotteryBuyApi, 'getPlayModeBonus');

const price = (playModes: readonly PlayMode[], bonus: number): readonly PlayMode[] =>
  playModes.map((mode) => ({
    ...mode,
    subPlayModelList: mode.subPlayModelList.map((sub) => ({ ...sub, bonus })),
  }));

/** Creates an order of one number for 30 角, with a rebate of 5 %. */
const createOrder = async () => {
  const lottery = LotteryData.listInfos.find(({ id }) => id === 1027);
  const catalogue = price(await loadCatalogue(1027), 9.8);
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
    minWinMoney: 3 * 9.12,
    maxWinMoney: 3 * 9.12,
    winMoneyText: '27.360',
  });
});
