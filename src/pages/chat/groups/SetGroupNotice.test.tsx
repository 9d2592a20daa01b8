// @vitest-environment jsdom
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { expect, it, vi } from 'vitest';
import { ChatGroupInfo } from '../../../domain/chat/ChatGroupInfo';
import { ChatGroupNotice } from '../../../domain/chat/ChatGroupNotice';
import { lotteries } from '../../../services/lottery/lotteries';
import { SetGroupNotice } from './SetGroupNotice';

it('frees the place of a lottery that the platform no longer offers', async () => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  const [gone, second, third, fourth, ...others] = lotteries.getAll();
  if (!gone || !second || !third || !fourth) throw new Error('too few lotteries');
  const noticeJson = ChatGroupNotice.toJsonText('lottery', [], [gone.id, second.id, third.id]);
  const group = ChatGroupInfo.fromJson({ id: '7', createdTime: 0, noticeJson });
  lotteries.set([second, third, fourth, ...others]);
  const place = document.createElement('div');
  await act(async () => createRoot(place).render(<SetGroupNotice group={group} />));
  const listChosen = () =>
    [...place.querySelectorAll('[aria-pressed=true]')].map(({ textContent }) => textContent);
  const chosen = [second.name, third.name];
  expect(listChosen()).toEqual(chosen);
  const button = [...place.querySelectorAll('button')].find(
    ({ textContent }) => textContent === fourth.name,
  );
  await act(async () => button?.click());
  expect(listChosen()).toEqual([...chosen, fourth.name]);
});
