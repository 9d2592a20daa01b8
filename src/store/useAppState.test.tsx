// @vitest-environment jsdom
import { act } from 'react';
import { expect, it } from 'vitest';
import { mount } from '../testing/mount';
import { RefreshChatUnReadMessageCountAction } from './slices/chatUnReadMessageCount';
import { RefreshLocalTimeAction } from './slices/localTime';
import { store } from './store';
import { useAppState } from './useAppState';

/**
 * Gathers one entry per render, so that a needless render shows up as an extra one.
 */
const rendered: string[] = [];

const Counts = () => {
  // Builds a new array on each call. If the hook didn't hand back its previous equal list, React
  // would take every new state for a change and render again.
  const counts = useAppState((state) => [state.chatUnReadMessageCount, 'news']);
  rendered.push(counts.join(' '));
  return null;
};

it('renders again only after a change of its selection, even if that is a new list each time', async () => {
  await mount(<Counts />);
  await act(async () => store.dispatch(RefreshLocalTimeAction(1)));
  expect(rendered).toEqual(['0 news']);
  await act(async () => store.dispatch(RefreshChatUnReadMessageCountAction({ count: 2 })));
  expect(rendered).toEqual(['0 news', '2 news']);
});
