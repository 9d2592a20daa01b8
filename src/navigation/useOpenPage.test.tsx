// @vitest-environment jsdom
import { act } from 'react';
import { expect, it, vi } from 'vitest';
import { mount } from '../testing/mount';
import { pageStack } from './pageStack';
import { useOpenPage } from './useOpenPage';

/**
 * Isn't reset between the two rounds below, so its calls add up over the whole test.
 */
const reload = vi.fn();
const Opener = () => {
  const openPage = useOpenPage();
  return <button type="button" onClick={() => openPage('About', reload)} />;
};

it('calls back after the page has closed, unless the opener has unmounted', async () => {
  const { render, click } = await mount(<Opener />);
  // Closes the topmost page. The async act lets the opener's awaited promise continue before the
  // next expectation.
  const close = () => act(async () => pageStack.close(pageStack.getPages().at(-1)?.key ?? 0));

  await click('button');
  expect(reload).not.toHaveBeenCalled();
  await close();
  expect(reload).toHaveBeenCalledOnce();

  await click('button');
  await render(null);
  await close();
  // Still the one call of the first round: the second close added none.
  expect(reload).toHaveBeenCalledOnce();
});
