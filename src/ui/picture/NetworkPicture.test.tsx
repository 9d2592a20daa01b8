// @vitest-environment jsdom
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { expect, it, vi } from 'vitest';
import { Kept } from '../page/Kept';
import { NetworkPicture } from './NetworkPicture';

it('tries again what could not be fetched when its page comes back, or the connection', async () => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  const address = 'https://pictures.example/1.png';
  const place = document.createElement('div');
  const root = createRoot(place);
  const show = (isSeen: boolean) =>
    act(async () =>
      root.render(
        <Kept isSeen={isSeen}>
          <NetworkPicture alt="" src={address} />
        </Kept>,
      ),
    );
  const shown = () => place.querySelector('img')?.src;
  const fail = () => act(async () => place.querySelector('img')?.dispatchEvent(new Event('error')));

  await show(true);
  await fail();
  expect(shown()).not.toBe(address);
  await show(false);
  await show(true);
  expect(shown()).toBe(address);

  await fail();
  await act(async () => dispatchEvent(new Event('online')));
  expect(shown()).toBe(address);
});
