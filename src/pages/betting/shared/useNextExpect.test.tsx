// @vitest-environment jsdom
import { act } from 'react';
import { expect, it, vi } from 'vitest';
import { PrepareOrder } from '../../../domain/bets/PrepareOrder';
import { CurrentPreviousExpectData } from '../../../domain/lottery/CurrentPreviousExpectData';
import { LotteryInfo } from '../../../domain/lottery/LotteryInfo';
import { PageContext } from '../../../navigation/PageContext';
import { pageStack } from '../../../navigation/pageStack';
import { LotteryUtil } from '../../../services/lottery/LotteryUtil';
import { RefreshCurrentPreviousExpectDataMapAction } from '../../../store/slices/currentPreviousExpectDataMap';
import { PrepareOrderListAction } from '../../../store/slices/prepareOrderList';
import { store } from '../../../store/store';
import { useAppState } from '../../../store/useAppState';
import { mount } from '../../../testing/mount';
import { AidSubmitOrder } from './AidSubmitOrder';
import { useCartExpect } from './useCartExpect';
import { useNextExpect } from './useNextExpect';

// With this stub, the draws that the hooks see come from what `storeDraws` dispatches.
vi.spyOn(LotteryUtil, 'followDraws').mockReturnValue(() => {});

/**
 * Two orders share lottery 1042, so one closed draw has to move both but raise a single question.
 */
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

/**
 * Passing `opencode` gives the previous draw a result while the current draw can stay the same, an
 * update that must not ask again.
 */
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

/** Opens a page with a component. */
const openPage = async (Content: () => null) => {
  // The page opens before the mount because its key goes into the context, and the hook asks only
  // on the topmost page.
  pageStack.open('OpenIndex', {}, 'onTop');
  await mount(
    <PageContext value={pageStack.getTopKey()}>
      <Content />
    </PageContext>,
  );
};

it('asks once for each new draw, only on the topmost page, and moves only the orders of its lottery', async () => {
  await openPage(Cart);
  await storeDraws(1033, '1');
  await storeDraws(1042, '1');
  await storeDraws(1042, '1', '7');
  // Draw 101 is the one the orders already have, so `moveTo` returns the same objects and there is
  // no change to ask about.
  expect(ask).not.toHaveBeenCalled();

  await storeDraws(1042, '2');
  // The text of changes is still "1042 102,1042 102", so the effect does not run again.
  await storeDraws(1042, '2', '7');
  expect(ask).toHaveBeenCalledOnce();
  expect(ask.mock.lastCall?.[0].map((order) => order.expect)).toEqual(['101', '102', '102']);

  // This `ask` leaves the cart at 101. The new draw alters the text of changes, so the cleanup
  // closes the first question before the second opens.
  await storeDraws(1042, '3');
  expect([ask.mock.calls.length, close.mock.calls.length]).toEqual([2, 1]);
  // While another page slides over the cart, both are visible.
  await act(async () => void pageStack.open('About', {}, 'onTop'));
  // Covering the page emptied the changes, which closed the second question. Draw 104 therefore
  // opens none for now.
  await storeDraws(1042, '4');
  expect([ask.mock.calls.length, close.mock.calls.length]).toEqual([2, 2]);
  await act(async () => pageStack.close(pageStack.getTopKey()));
  expect(ask.mock.lastCall?.[0].map((order) => order.expect)).toEqual(['101', '104', '104']);
});

it('moves or removes only those orders of the cart whose draws have closed', async () => {
  const question = vi.spyOn(AidSubmitOrder, 'showDialogBetToNextExpect');
  question.mockReturnValue({ close });
  const onRemoved = vi.fn();
  const listExpects = () => store.getState().prepareOrderList.map((order) => order.expect);
  // Puts both lotteries back at draw 101, because the first test left 1042 at 104 in the same
  // store.
  for (const id of [1033, 1042]) await storeDraws(id, '1');
  store.dispatch(PrepareOrderListAction({ type: 'set', data: cart }));
  await openPage(() => {
    useCartExpect(
      useAppState((state) => state.prepareOrderList),
      onRemoved,
    );
    return null;
  });

  await storeDraws(1042, '2');
  // Accepting stores the new draws by `localId`. The orders then match the current draw, so
  // nothing is left to ask until the next one.
  await act(async () => question.mock.lastCall?.[0].okPressed());
  expect(listExpects()).toEqual(['101', '102', '102']);
  await storeDraws(1042, '3');
  // Declining removes the orders that differ from their moved copies, here both of 1042. The order
  // of 1033 is still the same object and stays.
  await act(async () => question.mock.lastCall?.[0].canclePressed());
  expect(listExpects()).toEqual(['101']);
  expect(question).toHaveBeenCalledTimes(2);
  expect(onRemoved).toHaveBeenCalledOnce();
});
