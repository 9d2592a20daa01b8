// @vitest-environment jsdom
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { expect, it, vi } from 'vitest';
import { goBack } from '../../navigation/layers';
import { Kept } from './Kept';
import { PageFrameContext } from './PageFrameContext';
import { useLayer } from './useLayer';

const close = vi.fn();
const Menu = () => {
  useLayer(true, close);
  return null;
};

it('takes the back key only while the menu is visible', async () => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  const frame = document.createElement('div');
  const root = createRoot(frame);
  const render = (isSeen: boolean) =>
    act(async () =>
      root.render(
        <PageFrameContext value={frame}>
          <Kept isSeen={isSeen}>
            <Menu />
          </Kept>
        </PageFrameContext>,
      ),
    );
  for (const isSeen of [true, false, true]) {
    await render(isSeen);
    close.mockClear();
    expect(goBack()).toBe(isSeen);
    expect(close).toHaveBeenCalledTimes(isSeen ? 1 : 0);
  }
});
