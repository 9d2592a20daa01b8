// @vitest-environment jsdom
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { expect, it, vi } from 'vitest';
import type { LotteryInfo } from '../../domain/lottery/LotteryInfo';
import { showToast } from '../../ui/dialog/showToast';
import { Kept } from '../../ui/page/Kept';
import { useFreshOdds } from './useFreshOdds';

vi.mock('../../ui/dialog/showToast', () => ({ showToast: vi.fn() }));

const lottery = { id: 1033 } as LotteryInfo;
const renewOdds = vi.fn(async () => true);

const Betting = () => {
  useFreshOdds({ lottery, renewOdds });
  return null;
};

it('announces new odds of the selected numbers once the covered page is seen again', async () => {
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
  await show(false);
  await act(async () => document.dispatchEvent(new Event('visibilitychange')));
  expect(renewOdds).toHaveBeenCalled();
  expect(showToast).not.toHaveBeenCalled();
  for (const isSeen of [true, false, true]) await show(isSeen);
  expect(showToast).toHaveBeenCalledOnce();
});
