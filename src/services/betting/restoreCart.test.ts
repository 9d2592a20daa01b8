// @vitest-environment jsdom
import { expect, it, vi } from 'vitest';
import { followOrder } from '../../domain/bets/followOrder';
import { PrepareOrder } from '../../domain/bets/PrepareOrder';
import type { PlayMode } from '../../domain/playmodes/PlayMode';
import { loadCatalogue } from '../../domain/playmodes/PlayModeData';
import { LotteryBuyApi } from '../../server/apis/LotteryBuyApi';
import { RefreshAuthInfoAction } from '../../store/slices/authInfo';
import { PrepareOrderListAction } from '../../store/slices/prepareOrderList';
import { store } from '../../store/store';
import { lotteries } from '../lottery/lotteries';
import { keepCart } from './keepCart';
import { restoreCart } from './restoreCart';

const loadPriced = async (lotteryId: number): Promise<readonly PlayMode[]> =>
  (await loadCatalogue(lotteryId)).map((mode) => ({
    ...mode,
    subPlayModelList: mode.subPlayModelList.map((sub) => ({ ...sub, bonus: 9.8 })),
  }));
vi.spyOn(LotteryBuyApi, 'getPlayModeBonus').mockImplementation(loadPriced);

const createOrder = async (lotteryId: number, unitMoney: string, returnRatio: number) => {
  const lottery = lotteries.find(lotteryId);
  const order =
    lottery &&
    followOrder(lottery, await loadPriced(lotteryId), {
      expect: '2027404',
      subPlayModeCode: 'dwd_dwd',
      playMode: '定位胆-定位胆',
      bettingContent: '3,8||||',
      unitMoney,
      returnRatio,
    });
  if (!order) throw new Error('no such bet');
  return PrepareOrder.clone(order);
};

const logIn = (id: string) =>
  store.dispatch(RefreshAuthInfoAction({ id, sid: `S${id}`, loginTime: 0 }));
const setCart = (data: readonly PrepareOrder[]) =>
  store.dispatch(PrepareOrderListAction({ type: 'set', data }));
const listSent = () => store.getState().prepareOrderList.map(PrepareOrder.toJson);

it('restores the cart of the same member, once', async () => {
  logIn('7');
  setCart([await createOrder(1027, '0.15', 5), await createOrder(1029, '20', 0)]);
  const before = listSent();
  keepCart();
  setCart([]);
  // A second reload, before any betting page has restored the cart.
  keepCart();
  await restoreCart();
  expect(listSent()).toEqual(before);
  await restoreCart();
  expect(listSent()).toEqual(before);

  keepCart();
  logIn('8');
  await restoreCart();
  expect(listSent()).toEqual([]);
  logIn('7');
  await restoreCart();
  expect(listSent()).toEqual(before);
});

it('restores orders later if their odds could not be loaded', async () => {
  logIn('7');
  setCart([await createOrder(1027, '0.15', 5), await createOrder(1029, '20', 0)]);
  const before = listSent();
  keepCart();
  setCart([]);
  vi.mocked(LotteryBuyApi.getPlayModeBonus)
    .mockImplementationOnce(loadPriced)
    .mockRejectedValueOnce(new TypeError('lost'));
  await restoreCart();
  expect(listSent()).toEqual(before.slice(0, 1));
  await restoreCart();
  expect(listSent()).toEqual(before);
});

it("adds nothing to the next member's cart if the login changes while the odds load", async () => {
  logIn('7');
  setCart([await createOrder(1027, '0.15', 5)]);
  keepCart();
  setCart([]);
  const restoring = restoreCart();
  logIn('8');
  await restoring;
  expect(listSent()).toEqual([]);
});
