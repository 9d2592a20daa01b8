// @vitest-environment jsdom
import { act } from 'react';
import { expect, it, vi } from 'vitest';
import { PageContext } from '../navigation/PageContext';
import { pageStack } from '../navigation/pageStack';
import { OapError } from '../server/OapError';
import { mount } from '../testing/mount';
import { getOverlays } from './dialog/overlays';
import { useAction } from './useAction';

const Sender = ({ send }: { readonly send: () => Promise<unknown> }) => {
  const { run } = useAction(send);
  return <button type="button" onClick={run} />;
};

const countAlerts = () => getOverlays().dialogs.filter(({ isLeaving }) => !isLeaving).length;

it.each([
  ['runs the next step and shows a failure while the page is open', 'nothing', 1],
  ['runs no next step and shows no failure while the page closes', 'page', 0],
  ['runs no next step and shows no failure after the user has left the tab', 'tab', 0],
])('%s', async (_, closing, count) => {
  const follow = vi.fn();
  const answers: (() => void)[] = [];
  const succeed = () => new Promise((resolve) => answers.push(() => resolve(follow)));
  const fail = () => new Promise((_, reject) => answers.push(() => reject(new Error('refused'))));
  pageStack.open('Login', {}, 'replaceRoot');
  const key = pageStack.getPages()[0]?.key ?? 0;
  const { render, click } = await mount(
    <PageContext value={key}>
      <Sender send={succeed} />
      <Sender send={fail} />
    </PageContext>,
  );
  await click('button:first-child');
  await click('button:last-child');
  if (closing === 'page') pageStack.close(key);
  if (closing === 'tab') await render(null);
  await act(async () => {
    for (const answer of answers) answer();
  });
  expect(follow).toHaveBeenCalledTimes(count);
  expect(countAlerts()).toBe(count);
});

it('shows no failure after the end of a session, which has its own alert', async () => {
  pageStack.open('Login', {}, 'replaceRoot');
  const send = () => Promise.reject(new OapError('expire_session', '登录已失效'));
  const { click } = await mount(
    <PageContext value={pageStack.getPages()[0]?.key ?? 0}>
      <Sender send={send} />
    </PageContext>,
  );
  await click('button');
  expect(countAlerts()).toBe(0);
});
