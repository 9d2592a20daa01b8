// @vitest-environment jsdom
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { expect, it, vi } from 'vitest';
import { PageContext, useWhileOpen } from './PageContext';
import { pageStack } from './pageStack';

const finish = vi.fn();
const Content = () => {
  useWhileOpen(() => finish);
  return null;
};

it('ends an effect of the page once, when the page closes', async () => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  pageStack.open('About', {}, 'onTop');
  const key = pageStack.getTopKey();
  const root = createRoot(document.createElement('div'));
  await act(async () =>
    root.render(
      <PageContext value={key}>
        <Content />
      </PageContext>,
    ),
  );
  expect(finish).not.toHaveBeenCalled();
  await act(async () => pageStack.close(key));
  expect(finish).toHaveBeenCalledOnce();
  await act(async () => root.unmount());
  expect(finish).toHaveBeenCalledOnce();
});
