// @vitest-environment jsdom
import { act } from 'react';
import { expect, it, vi } from 'vitest';
import { CurrentPreviousExpectData } from '../../domain/lottery/CurrentPreviousExpectData';
import { RefreshCurrentPreviousExpectDataMapAction } from '../../store/slices/currentPreviousExpectDataMap';
import { store } from '../../store/store';
import { mount } from '../../testing/mount';
import { showToast } from '../../ui/dialog/showToast';
import { useSaleWarning } from './useSaleWarning';

vi.mock('../../ui/dialog/showToast', () => ({ showToast: vi.fn() }));

const Betting = () => {
  useSaleWarning(1033);
  return null;
};

const storeDraws = (stateCode: number) => {
  const plan = { expect: '101', betStartTime: 0, betStopTime: 0, opentime: 0 };
  const data = CurrentPreviousExpectData.fromJson(
    { currentResultPlan: plan, lotteryInfo: { id: 1033, state: { code: stateCode } } },
    0,
  );
  store.dispatch(RefreshCurrentPreviousExpectDataMapAction({ lotteryId: 1033, data }));
};

it('warns once that the sale has stopped, as soon as the page is visible', async () => {
  storeDraws(1);
  const { render } = await mount(<Betting />);
  await render(<Betting />, false);
  await act(async () => storeDraws(0));
  expect(showToast).not.toHaveBeenCalled();
  for (const isSeen of [true, false, true]) await render(<Betting />, isSeen);
  expect(vi.mocked(showToast).mock.calls).toEqual([['该彩票已停售']]);
});
