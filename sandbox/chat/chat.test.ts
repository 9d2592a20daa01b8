/*
 * Tests the chat through clients that join a fresh `State`, send orders and read what they were
 * told. Time is faked, so the delayed reactions of simulated members run only when a test advances
 * the timers. Most tests first empty the mailboxes with `takeKept`, because the initial members
 * start with kept messages that would distort the counts.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import type { Json } from '../../src/domain/json/parseJson';
import { State } from '../state/State';
import { type ChatClient, joinChat } from '../testing/joinChat';
import { createUuid } from './Messages';

let state: State;
beforeEach(() => {
  // Must come before `State` is created, so that no real time or real timer gets into it.
  vi.useFakeTimers({ now: Date.parse('2027-01-01T12:00:00+08:00') });
  state = new State();
});
afterEach(() => void vi.useRealTimers());

/**
 * `more` is spread last and can replace a default, such as the `uuid`. Group messages leave
 * `relationId` empty and add a `groupId`.
 */
const write = (relationId: string, messageContent: string, more = {}) => ({
  uuid: createUuid(),
  relationId,
  messageType: 'text',
  messageContent,
  ...more,
});

/** Acknowledges all kept messages, like a client that has stored them. */
const takeKept = (client: ChatClient) => {
  client.order('receiveOutlineMessage');
  const kept = (['friendMessage', 'groupMessage'] as const).flatMap((cmd) =>
    client.listen(cmd).map((body) => ({ cmd, ...(body as { uuid: string; timeline: number }) })),
  );
  // Each message is acknowledged under the command that delivered it together with its `uuid`, the
  // pair that `deleteOutlineMessage` hands to the mailbox.
  for (const { cmd, uuid, timeline } of kept)
    client.order('deleteOutlineMessage', { cmd, uuid, timeline });
  return kept;
};

describe('a message to a friend', () => {
  it("reaches both sides under the other's id and is kept until it is acknowledged", () => {
    const linxia = joinChat(state, 'linxia');
    const shenyu = joinChat(state, 'shenyu');
    // Removes the initial messages, so that the count of 1 after joining again stands for the new
    // message alone.
    takeKept(shenyu);
    const message = write(shenyu.member.id, '到了吗？');
    // An order returns the text of a refusal, so `undefined` means that it was accepted.
    expect(linxia.order('friendMessage', message)).toBeUndefined();

    const { uuid, messageContent } = message;
    const shared = { uuid, messageContent, from: linxia.member.id, to: shenyu.member.id };
    // `from` and `to` are the same for both sides, while `friendId` is always the other one:
    // shenyu for linxia, linxia for shenyu.
    expect(linxia.last('friendMessage')).toMatchObject({ ...shared, friendId: shenyu.member.id });
    expect(shenyu.last('friendMessage')).toMatchObject({ ...shared, friendId: linxia.member.id });

    // The client was killed before it could store the message, and receives it again.
    shenyu.leave();
    const again = joinChat(state, 'shenyu');
    expect(again.listen('outlineMessageCount')).toEqual([1]);
    again.order('receiveOutlineMessage');
    // Asking a second time must not bring the message twice on the same connection.
    again.order('receiveOutlineMessage');
    expect(again.listen('friendMessage')).toEqual([
      expect.objectContaining({ ...shared, isOutlineMessage: true }),
    ]);
    takeKept(again);
    expect(again.listen('outlineMessageCount').at(-1)).toBe(0);
  });

  it('sent twice arrives once, with an echo for each', () => {
    const linxia = joinChat(state, 'linxia');
    const shenyu = joinChat(state, 'shenyu');
    const message = write(shenyu.member.id, '在吗？');
    linxia.order('friendMessage', message);
    // The same `uuid` marks this as a repetition. The sender gets another echo, which makes two,
    // and the friend still has one message.
    linxia.order('friendMessage', message);
    expect(linxia.listen('friendMessage')).toHaveLength(2);
    expect(shenyu.listen('friendMessage')).toHaveLength(1);
  });

  it('can be revoked on both sides, but only by its author', () => {
    const linxia = joinChat(state, 'linxia');
    const shenyu = joinChat(state, 'shenyu');
    const { uuid, relationId } = write(shenyu.member.id, '发错了');
    // Sent with the known `uuid`, since the revocation has to name the message by it.
    linxia.order('friendMessage', write(relationId, '发错了', { uuid }));
    const revocation = { messageId: uuid, relationId, relationType: 'friend' };
    expect(shenyu.order('revokeMessage', revocation)).toBe('只能撤回自己的消息');
    linxia.order('revokeMessage', revocation);
    expect(linxia.last('revokeMessage')).toMatchObject(revocation);
    // As with messages, each side is told the id of the other, so the friend's client finds the
    // right conversation.
    expect(shenyu.last('revokeMessage')).toMatchObject({ relationId: linxia.member.id });
  });
});

it("drops a group's messages to former members, who would never acknowledge them", () => {
  const [linxia, shenyu, zhouning] = ['linxia', 'shenyu', 'zhouning'].map((name) =>
    joinChat(state, name),
  ) as [ChatClient, ChatClient, ChatClient];
  for (const client of [linxia, shenyu, zhouning]) takeKept(client);
  const [group] = state.chat.groups.list(zhouning.member);
  const groupId = group?.id ?? '';
  // Asks for a fresh count and takes the last one told, as earlier counts are still in the list.
  const countKept = (client: ChatClient) => {
    client.order('receiveOutlineMessageCount');
    return client.listen('outlineMessageCount').at(-1);
  };
  linxia.order('groupMessage', { ...write('', '再见'), groupId });
  expect(countKept(zhouning)).toBe(1);
  linxia.order('removeUserFromGroup', { groupId, chatId: zhouning.member.id });
  // zhouning's 1 falls to 0 with the removal. shenyu has 2: the group message and the
  // `deleteGroupUserMessage` notice, which goes to the remaining members only.
  expect([countKept(zhouning), countKept(shenyu)]).toEqual([0, 2]);
  expect(zhouning.listen('removeGroup')).toEqual([groupId]);

  // The red packet in the group expires after the group is dissolved.
  linxia.order('dismissGroup', groupId);
  // Moves the state's clock on by an hour without running any timers; `settle` then deals with
  // what is due.
  state.clock.offset += 3_600_000;
  state.chat.settle();
  // Dissolving the group empties the mailboxes of its messages, and the expiry must not put a new
  // one there.
  expect([countKept(linxia), countKept(shenyu)]).toEqual([0, 0]);
});

it('has friends, history and pending applications for the initial members', () => {
  const linxia = joinChat(state, 'linxia');
  linxia.order('getMyFriends');
  linxia.order('getMyGroups');
  // The outer list holds the answers and the inner one the entries: one answer with exactly two
  // friends.
  expect(linxia.listen('myFriends')).toEqual([[expect.anything(), expect.anything()]]);
  expect(linxia.listen('myGroups')).toEqual([[expect.anything(), expect.anything()]]);
  expect(linxia.last('updateNeedHandleApplyCount')).toEqual({
    needHandleFriendApplyCount: 1,
    needHandleGroupApplyCount: 1,
  });
  const kept = takeKept(linxia);
  const times = kept.filter(({ cmd }) => cmd === 'friendMessage').map(({ timeline }) => timeline);
  expect(times).toEqual(times.toSorted());
  expect(linxia.listen('outlineMessageCount').at(-1)).toBe(0);
});

it('gives a newcomer a friend and a group that answer', () => {
  const newcomer = joinChat(state, 'newcomer');
  // Covers the delays of several members: at 800 ms plus 400 for each place in the order, the
  // sixth reacts after 2800.
  const wait = () => vi.advanceTimersByTime(3000);
  const [friend] = state.chat.friends.list(newcomer.member);
  const [group] = state.chat.groups.list(newcomer.member);
  // A friendship lists both sides, so the friend is the one who is not the newcomer.
  const [xiaoman] = friend?.members.filter((member) => member !== newcomer.member) ?? [];
  if (!xiaoman || !group) throw new Error('the friend or the group is missing');
  takeKept(newcomer);

  newcomer.order('friendMessage', write(xiaoman.id, '你好'));
  wait();
  expect(newcomer.last('friendMessage').from).toBe(xiaoman.id);
  newcomer.order('groupMessage', { ...write('', '大家好'), groupId: group.id });
  wait();
  const answers = newcomer
    .listen('groupMessage')
    .filter((body: Json) => Object(body).from !== newcomer.member.id);
  expect(answers.length).toBeGreaterThan(1);

  const openLast = (message: Json) => {
    const packetId = String(newcomer.readContent(message).id);
    const packet = state.chat.packets.findFor(newcomer.member, packetId);
    // The elements are evaluated from left to right, so `isOver` is read after the newcomer has
    // opened the packet.
    return [state.chat.packets.open(packet, newcomer.member), packet.isOver];
  };
  newcomer.order('friendMessage', write(xiaoman.id, '发个红包吧'));
  wait();
  expect(openLast(newcomer.last('friendMessage'))).toEqual([10_000, true]);

  // The others take their cards as well, so that the newcomer's is the last.
  newcomer.order('groupMessage', { ...write('', '来一局牛牛'), groupId: group.id });
  // One wait is enough for two rounds. If the first of `people` sends the packet after 800 ms, the
  // second opens it 1200 ms later, at 2000, and the third at 2400.
  wait();
  const packets = newcomer
    .listen('groupMessage')
    .filter((body) => Object(body).messageType === 'redPacket');
  // The amount depends on the cards, so only its type is checked.
  expect(openLast(packets.at(-1) ?? null)).toEqual([expect.any(Number), true]);
});
