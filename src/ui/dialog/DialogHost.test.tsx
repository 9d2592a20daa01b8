// @vitest-environment jsdom
import { act } from 'react';
import { expect, it } from 'vitest';
import { pageStack } from '../../navigation/pageStack';
import { mount } from '../../testing/mount';
import { DialogHost } from './DialogHost';
import { changeOverlays } from './overlays';

it('removes what covered an earlier page, even if a toast and that page have the same number', async () => {
  const open = (name: 'About' | 'OpenIndex') =>
    act(async () => void pageStack.open(name, {}, 'onTop'));
  const { place } = await mount(<DialogHost />);
  await open('About');
  const before = place.innerHTML;
  const id = pageStack.getTopKey();
  await act(async () => changeOverlays({ toast: { id, content: <p key={id}>saved</p> } }));
  await open('OpenIndex');
  await act(async () => changeOverlays({ toast: undefined }));
  expect(place.innerHTML).toBe(before);
});
