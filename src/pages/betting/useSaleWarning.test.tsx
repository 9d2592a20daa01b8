// @vitest-environment jsdom
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { expect, it, vi } from 'vitest';
import { CurrentPreviousExpectData } from '../../domain/lottery/CurrentPreviousExpectData';
import { RefreshCurrentPreviousExpectDataMapAction } from '../../store/slices/currentPreviousExpectDataMap';
import { store } from '../../store/store';
import { showToast } from '../../ui/dialog/showToast';
import { Kept } from '../../ui/page/Kept';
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
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });
  const root = createRoot(document.createElement('div'));
  const show = (isSeen: boolean) =>
    act(async () =>
      root.render(
        <Kept isSeen={isSeen}>
          <Betting />
        </Kept>,
      ),
    );
  storeDraws(1);
  await show(true);
  await show(false);
  await act(async () => storeDraws(0));
  expect(showToast).not.toHaveBeenCalled();
  for (const isSeen of [true, false, true]) await show(isSeen);
  expect(vi.mocked(showToast).mock.calls).toEqual([['该彩票已停售']]);
});
