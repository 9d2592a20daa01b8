// @vitest-environment jsdom
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { expect, it, vi } from 'vitest';
import { pageStack } from './pageStack';
import { useOpenPage } from './useOpenPage';

const reload = vi.fn();
const Opener = () => {
  const openPage = useOpenPage();
  return <button type="button" onClick={() => openPage('About', reload)} />;
};

it('calls back after the page has closed, unless the opener has unmounted', async () => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  const place = document.createElement('div');
  const root = createRoot(place);
  await act(async () => root.render(<Opener />));
  const open = () => act(async () => place.querySelector('button')?.click());
  const close = () => act(async () => pageStack.close(pageStack.getPages().at(-1)?.key ?? 0));

  await open();
  expect(reload).not.toHaveBeenCalled();
  await close();
  expect(reload).toHaveBeenCalledOnce();

  await open();
  await act(async () => root.render(null));
  await close();
  expect(reload).toHaveBeenCalledOnce();
});
