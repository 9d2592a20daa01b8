// @vitest-environment jsdom
import { act } from 'react';
import { expect, it } from 'vitest';
import { RefreshLocalTimeAction } from '../../../store/slices/localTime';
import { store } from '../../../store/store';
import { mount } from '../../../testing/mount';
import { ConversationRow } from './ConversationRow';

const conversation = {
  relationType: 'friend',
  relationId: 'a',
  name: '沈雨',
  avatar: undefined,
  unReadCount: 0,
  isRevoke: 1,
  isMentioned: 0,
  timeline: new Date(2027, 0, 5, 14, 30).getTime(),
  content: '',
} as const;

it('replaces the time of the last message by its date after midnight', async () => {
  const { place } = await mount(<ConversationRow conversation={conversation as never} />);
  const readTimeAt = async (day: number) => {
    const now = new Date(2027, 0, day, 9).getTime();
    await act(async () => store.dispatch(RefreshLocalTimeAction(now)));
    return place.querySelector('time')?.textContent;
  };
  expect(await readTimeAt(5)).toBe('14:30');
  expect(await readTimeAt(6)).toBe('01/05');
});
