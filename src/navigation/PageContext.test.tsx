// @vitest-environment jsdom
import { act } from 'react';
import { expect, it, vi } from 'vitest';
import { mount } from '../testing/mount';
import { PageContext, useWhileOpen } from './PageContext';
import { pageStack } from './pageStack';

const finish = vi.fn();
const Content = () => {
  useWhileOpen(() => finish);
  return null;
};

it('ends an effect of the page once, when the page closes', async () => {
  pageStack.open('About', {}, 'onTop');
  const key = pageStack.getTopKey();
  const { render } = await mount(
    <PageContext value={key}>
      <Content />
    </PageContext>,
  );
  expect(finish).not.toHaveBeenCalled();
  await act(async () => pageStack.close(key));
  expect(finish).toHaveBeenCalledOnce();
  await render(null);
  expect(finish).toHaveBeenCalledOnce();
});
