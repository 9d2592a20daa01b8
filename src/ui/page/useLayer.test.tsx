// @vitest-environment jsdom
import { expect, it, vi } from 'vitest';
import { goBack } from '../../navigation/layers';
import { mount } from '../../testing/mount';
import { PageFrameContext } from './PageFrameContext';
import { useLayer } from './useLayer';

const close = vi.fn();
const Menu = () => {
  useLayer(true, close);
  return null;
};

it('handles the back key only while the menu is visible', async () => {
  const menu = (
    <PageFrameContext value={{ current: document.body }}>
      <Menu />
    </PageFrameContext>
  );
  const { render } = await mount(menu);
  for (const isSeen of [true, false, true]) {
    await render(menu, isSeen);
    close.mockClear();
    expect(goBack()).toBe(isSeen);
    expect(close).toHaveBeenCalledTimes(isSeen ? 1 : 0);
  }
});
