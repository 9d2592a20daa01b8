// @vitest-environment jsdom
import { expect, it } from 'vitest';
import { FriendMessage } from '../../../domain/chat/ChatMessage';
import { mount } from '../../../testing/mount';
import { ShowMessageContent } from './ShowMessageContent';

const long = 'a\u0301'.repeat(200_000);
const selection = Object.fromEntries(
  Array.from({ length: 400 }, (_, place) => [`${place}${long.slice(0, 500)}`, long.slice(0, 500)]),
);
const money = { cent: 1000, amount: '1.00' };

// Rendering 400 kB of some scripts takes minutes.
it.each([
  ['text', long],
  ['constructor', long],
  ['gif', long],
  ['shareOrder', { lotteryName: long, totalMoney: long, bettingContentDetail: selection }],
  [
    'redPacket',
    {
      id: '1',
      createdTime: 1,
      expireTime: 9e15,
      remark: long,
      packetType: { code: 10, descrip: long },
      totalMoney: money,
    },
  ],
  [
    'transferMoney',
    {
      id: '1',
      fromUid: '1',
      toUid: '2',
      transferTime: 1,
      transferMoney: { cent: 1000, amount: `${'0'.repeat(400_000)}1` },
    },
  ],
])('renders only the beginning of 400 kB in a message of type %s', async (messageType, content) => {
  const messageContent = typeof content === 'string' ? content : JSON.stringify(content);
  const message = FriendMessage.fromJson({ uuid: '1', timeline: 1, messageType, messageContent });
  const { place } = await mount(
    <ShowMessageContent endedPackets={[]} message={message} sender={{ avatar: undefined }} />,
  );
  expect(place.textContent).not.toBe('');
  expect(place.textContent.length).toBeLessThan(5100);
});
