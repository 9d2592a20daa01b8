// @vitest-environment jsdom
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { expect, it, vi } from 'vitest';
import { PrepareOrder } from '../../../domain/bets/PrepareOrder';
import { CurrentPreviousExpectData } from '../../../domain/lottery/CurrentPreviousExpectData';
import { LotteryInfo } from '../../../domain/lottery/LotteryInfo';
import { LotteryUtil } from '../../../services/lottery/LotteryUtil';
import { RefreshCurrentPreviousExpectDataMapAction } from '../../../store/slices/currentPreviousExpectDataMap';
import { store } from '../../../store/store';
import { Kept } from '../../../ui/page/Kept';
import { useNextExpect } from './useNextExpect';

vi.spyOn(LotteryUtil, 'followDraws').mockReturnValue(() => {});

const cart = [1033, 1042, 1042].map((id) => ({
  ...PrepareOrder.create(LotteryInfo.fromJson({ id }), 2),
  expect: '101',
  shortExpect: '1',
}));
const close = vi.fn();
const ask = vi.fn((_: readonly PrepareOrder[]) => ({ close }));

const Cart = () => {
  useNextExpect(cart, { ask });
  return null;
};

const storeDraws = (lotteryId: number, number: string, opencode?: string) =>
  act(async () => {
    const plan = { betStartTime: 0, betStopTime: 0, opentime: 0 };
    const data = CurrentPreviousExpectData.fromJson(
      {
        currentResultPlan: { ...plan, expect: `10${number}`, shortExpect: number },
        previousResultPlan: { ...plan, ...(opencode && { opencode }) },
      },
      0,
    );
    store.dispatch(RefreshCurrentPreviousExpectDataMapAction({ lotteryId, data }));
  });

it('asks once for each new draw, and moves only the orders of its lottery', async () => {
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });
  const root = createRoot(document.createElement('div'));
  const show = (isSeen: boolean) =>
    act(async () =>
      root.render(
        <Kept isSeen={isSeen}>
          <Cart />
        </Kept>,
      ),
    );
  await show(true);
  await storeDraws(1033, '1');
  await storeDraws(1042, '1');
  await storeDraws(1042, '1', '7');
  expect(ask).not.toHaveBeenCalled();

  await storeDraws(1042, '2');
  await storeDraws(1042, '2', '7');
  expect(ask).toHaveBeenCalledOnce();
  expect(ask.mock.lastCall?.[0].map((order) => order.expect)).toEqual(['101', '102', '102']);

  await storeDraws(1042, '3');
  expect([ask.mock.calls.length, close.mock.calls.length]).toEqual([2, 1]);
  await show(false);
  await storeDraws(1042, '4');
  expect([ask.mock.calls.length, close.mock.calls.length]).toEqual([2, 2]);
  await show(true);
  expect(ask.mock.lastCall?.[0].map((order) => order.expect)).toEqual(['101', '104', '104']);
});
