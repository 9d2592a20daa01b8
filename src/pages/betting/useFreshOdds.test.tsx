// @vitest-environment jsdom
import { act } from 'react';
import { expect, it, vi } from 'vitest';
import type { LotteryInfo } from '../../domain/lottery/LotteryInfo';
import { mount } from '../../testing/mount';
import { showToast } from '../../ui/dialog/showToast';
import { useFreshOdds } from './useFreshOdds';

vi.mock('../../ui/dialog/showToast', () => ({ showToast: vi.fn() }));

const lottery = { id: 1033 } as LotteryInfo;
/**
 * Resolves to true, as if the selected numbers had changed, so a renewal leaves news to announce.
 */
const renewOdds = vi.fn(async () => true);

const Betting = () => {
  useFreshOdds({ lottery, renewOdds });
  return null;
};

it('announces new odds of the selected numbers once the covered page is seen again', async () => {
  const { render } = await mount(<Betting />);
  await render(<Betting />, false);
  // No draw is stored here, so the day stays undefined and only this event starts a renewal.
  await act(async () => document.dispatchEvent(new Event('visibilitychange')));
  expect(renewOdds).toHaveBeenCalled();
  expect(showToast).not.toHaveBeenCalled();
  // The first return shows the toast and clears the news, so the second must stay silent.
  for (const isSeen of [true, false, true]) await render(<Betting />, isSeen);
  expect(showToast).toHaveBeenCalledOnce();
});
