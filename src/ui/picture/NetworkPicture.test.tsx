// @vitest-environment jsdom
import { act } from 'react';
import { beforeEach, expect, it } from 'vitest';
import { mount } from '../../testing/mount';
import { NetworkPicture } from './NetworkPicture';

const address = 'https://pictures.example/1.png';
let place: HTMLElement;
let show: (props?: { readonly src?: string; readonly isSeen?: boolean }) => Promise<void>;

beforeEach(async () => {
  const page = await mount(null);
  place = page.place;
  show = ({ src = address, isSeen = true } = {}) =>
    page.render(<NetworkPicture alt="" src={src} />, isSeen);
});

const findPicture = () => place.querySelector('img');
const fail = () => act(async () => findPicture()?.dispatchEvent(new Event('error')));
const load = (naturalWidth: number, naturalHeight: number) =>
  act(async () => {
    const picture = findPicture();
    if (!picture) throw new Error('no picture');
    Object.defineProperties(picture, {
      naturalWidth: { value: naturalWidth },
      naturalHeight: { value: naturalHeight },
    });
    picture.dispatchEvent(new Event('load'));
  });

it('retries a failed picture when its page is shown again or the device is back online', async () => {
  await show();
  await fail();
  expect(findPicture()?.src).not.toBe(address);
  await show({ isSeen: false });
  await show();
  expect(findPicture()?.src).toBe(address);

  await fail();
  await act(async () => dispatchEvent(new Event('online')));
  expect(findPicture()?.src).toBe(address);
});

it('renders a picture only once its size is known, and an oversized one never', async () => {
  await show();
  expect(findPicture()?.hidden).toBe(true);
  await load(4000, 3000);
  expect(findPicture()?.hidden).toBe(false);

  await show({ src: 'https://pictures.example/bomb.png' });
  expect(findPicture()?.hidden).toBe(true);
  await load(16_000, 16_000);
  expect(findPicture()).toBeNull();
  expect(place.textContent).toBe('图片太大，无法显示');
});

it('shows a picture without an address as a failed one', async () => {
  await show({ src: '' });
  expect(place.textContent).toBe('');
  expect(findPicture()?.hidden).toBe(false);
});
