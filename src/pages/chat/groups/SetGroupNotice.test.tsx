// @vitest-environment jsdom
import { expect, it } from 'vitest';
import { ChatGroupInfo } from '../../../domain/chat/ChatGroupInfo';
import { ChatGroupNotice } from '../../../domain/chat/ChatGroupNotice';
import { lotteries } from '../../../services/lottery/lotteries';
import { mount } from '../../../testing/mount';
import { SetGroupNotice } from './SetGroupNotice';

it('frees the place of a lottery that the platform no longer offers', async () => {
  const [gone, second, third, fourth, ...others] = lotteries.getAll();
  if (!gone || !second || !third || !fourth) throw new Error('too few lotteries');
  const noticeJson = ChatGroupNotice.toJsonText('lottery', [], [gone.id, second.id, third.id]);
  const group = ChatGroupInfo.fromJson({ id: '7', createdTime: 0, noticeJson });
  lotteries.set([second, third, fourth, ...others]);
  const { place, click } = await mount(<SetGroupNotice group={group} />);
  const listChosen = () =>
    [...place.querySelectorAll('[aria-pressed=true]')].map(({ textContent }) => textContent);
  const chosen = [second.name, third.name];
  expect(listChosen()).toEqual(chosen);
  await click('button', fourth.name);
  expect(listChosen()).toEqual([...chosen, fourth.name]);
});
