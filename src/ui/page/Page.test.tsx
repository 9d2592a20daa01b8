// @vitest-environment jsdom
import { expect, it, vi } from 'vitest';
import { mount } from '../../testing/mount';
import { Page } from './Page';
import { useLayer } from './useLayer';

const render = vi.fn();
const Content = () => {
  useLayer(false, () => {});
  render();
  return null;
};

it('renders its content once, so that requests wait for the first paint', async () => {
  await mount(
    <Page title="">
      <Content />
    </Page>,
  );
  expect(render).toHaveBeenCalledOnce();
});
