import { expect, it } from 'vitest';
import { FriendMessage, GroupMessage } from '../../../domain/chat/ChatMessage';
import { RedPacketInfo } from '../../../domain/chat/RedPacketInfo';
import { arrangeLines, getLineKey } from './arrangeLines';
import { describePacket } from './describePacket';
import { describeSender } from './describeSender';
import { holdMessage, holdPage } from './heldMessages';

const say = (uuid: string, timeline: number, more: object = {}) =>
  FriendMessage.fromJson({ uuid, timeline, messageType: 'text', messageContent: uuid, ...more });
const listKeys = (held: Parameters<typeof arrangeLines>[0]) =>
  arrangeLines(held).lines.map(getLineKey);

it('keeps each message once, in order of time, and marks new ones', () => {
  const opened = holdPage([], [say('c', 3), say('b', 2), say('b', 2)]);
  const held = [say('d', 4), say('f', 6), say('e', 5), say('d', 4, { isSendOk: 1 })].reduce(
    holdMessage,
    opened,
  );
  expect(listKeys(held)).toEqual(['b', 'c', 'above d', 'd', 'e', 'f']);
  expect(held.find(({ uuid }) => uuid === 'd')?.isSendOk).toBe(1);
  expect(listKeys(holdPage(held, [say('b', 2), say('a', 1)]))).toEqual([
    'a',
    'b',
    'c',
    'above d',
    'd',
    'e',
    'f',
  ]);
  expect(listKeys([say('x', 1), say('y', 2)])).toEqual(['x', 'y']);
});

it('ignores copies of a message that has changed since', () => {
  const revoked = say('a', 1, { isSendOk: 1, isRevoke: 1 });
  expect(holdMessage([revoked], say('a', 1, { isSendOk: 1 }))).toEqual([revoked]);
});

it('hides the message that ends a red packet, and returns the id of the packet', () => {
  const end = say('end', 3, { messageType: 'redPacketGameOver', messageContent: '17' });
  const held = holdMessage(holdPage([], [say('b', 2)]), end);
  expect(listKeys(held)).toEqual(['b']);
  expect(arrangeLines(held).endedPackets).toEqual(['17']);
});

it('names members as in their last message, and friends as the user does', () => {
  const speak = (uuid: string, timeline: number, fromNickName: string) =>
    GroupMessage.fromJson({ uuid, timeline, from: '1', groupId: '7', fromNickName });
  const { lastOf } = arrangeLines([speak('a', 1, '旧名'), speak('b', 2, '幸运大赢家小王子')]);
  const last = lastOf.get('1');
  expect(last && describeSender(last, undefined, undefined)).toMatchObject({
    name: '幸运大...小王子',
    role: undefined,
  });
});

it.each([
  [300, {}, '领取红包', '300秒'],
  [301, {}, '领取红包', '5分钟'],
  [3600, {}, '领取红包', '60分钟'],
  [3601, {}, '领取红包', '1小时'],
  [86_400, {}, '领取红包', '24小时'],
  [59, { isReceived: true }, '已领取', '已经结束'],
  [-1, {}, '已过期', '已经结束'],
  [59, { settlementState: { code: 1 } }, '已领完', '已经结束'],
])(
  'describes a red packet with %i seconds left and %j: %s, %s',
  (seconds, more, state, leftTime) => {
    const createdTime = 1_000_000;
    const expireTime = createdTime + 86_400_000;
    const times = { createdTime, expireTime, expireTimeSecond: 86_400 };
    const packet = RedPacketInfo.fromJson({ id: 1, ...times, ...more });
    const now = expireTime - seconds * 1000;
    expect(describePacket(packet, now, false)).toMatchObject({ state, leftTime });
  },
);
