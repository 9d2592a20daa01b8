/*
 * Checks who may send which chat command, by sending it as four people with different standing
 * towards one group and looking at the answer. The table holds one row for each command body and
 * runs it in a new sandbox for each sender, so rows stay independent. The two longer tests instead
 * keep one sandbox and build up state step by step, so the order of their commands matters. An
 * accepted command returns undefined, a rejected one the reason shown to the member.
 */
import { expect, it } from 'vitest';
import type { JsonMap } from '../../src/domain/json/parseJson';
import type { Message2ServerCmd } from '../../src/server/sockets/commands';
import { State } from '../state/State';
import { type ChatClient, joinChat } from '../testing/joinChat';
import { createUuid } from './Messages';

/* linxia owns the group, shenyu is an administrator, zhouning a member. xiaoman is a stranger. */
const ids = {
  linxia: '1000001001',
  shenyu: '1000001002',
  zhouning: '1000001003',
  xiaoman: '1000001004',
};
const names = ['linxia', 'shenyu', 'zhouning', 'xiaoman'] as const;
const groupId = '2000000001';

/** A fresh sandbox with all of them online. */
const gather = () => {
  const state = new State();
  const join = (name: string) => [name, joinChat(state, name)];
  return Object.fromEntries(names.map(join)) as Record<(typeof names)[number], ChatClient>;
};

/**
 * Carries both groupId and relationId, so one body serves groupMessage and friendMessage. As a
 * friend message it goes to shenyu, which leaves linxia and zhouning, shenyu's friends in the seed
 * data, as the permitted senders.
 */
const speak = (more: JsonMap = {}) => ({
  uuid: createUuid(),
  groupId,
  relationId: ids.shenyu,
  messageType: 'text',
  messageContent: '好',
  ...more,
});

/**
 * Has the same space-separated form as the last column, which the test splits back into names.
 */
const everyone = names.join(' ');

/** Each command with the members who may send it. All others are rejected with a reason. */
const cases: readonly (readonly [Message2ServerCmd, string | JsonMap, may: string])[] = [
  ['friendMessage', speak(), 'linxia zhouning'],
  ['friendMessage', speak({ messageType: 'receiveRedPacket' }), ''],
  ['friendMessage', speak({ messageType: 'redPacket', messageContent: '{"id":700001}' }), ''],
  ['groupMessage', speak(), 'linxia shenyu zhouning'],
  ['groupMessage', speak({ messageType: 'info' }), ''],
  ['groupMessage', speak({ messageType: 'redPacketGameOver', messageContent: '700001' }), ''],
  ['groupMessage', speak({ messageType: 'redPacket', messageContent: '{"id":700001}' }), 'shenyu'],
  ['groupMessage', speak({ atChatIds: ['0000000000'] }), 'linxia shenyu'],
  ['saveGroupInfo', { groupId, groupName: '茶会' }, 'linxia shenyu'],
  ['saveGroupInfo', { groupId, avatar: 'group/text/5.png' }, 'linxia shenyu'],
  ['saveGroupInfo', { groupId, disabledMessage: true }, 'linxia shenyu'],
  ['saveGroupInfo', { groupId, brief: '喝茶' }, 'linxia'],
  ['saveGroupInfo', { groupId, noticeJson: '{"noticeType":"text"}' }, 'linxia'],
  ['saveGroupInfo', { groupId, minCattleMoney: null, maxCattleMoney: '20' }, 'linxia'],
  ['saveGroupInfo', { groupId, minCattleMoney: '21', maxCattleMoney: '20' }, ''],
  ['transferGroupOwner', { groupId, newOwnerId: ids.zhouning }, 'linxia'],
  ['transferGroupOwner', { groupId, newOwnerId: ids.xiaoman }, ''],
  ['setGroupAdmins', { groupId, groupAdmins: [ids.zhouning] }, 'linxia'],
  ['inviteFriendToGroup', { groupId, friendIds: [ids.zhouning] }, 'linxia shenyu'],
  ['inviteFriendToGroup', { groupId, friendIds: [ids.xiaoman] }, ''],
  ['disabledUserMessage', { groupId, chatId: ids.zhouning }, 'linxia shenyu'],
  ['disabledUserMessage', { groupId, chatId: ids.shenyu }, ''],
  ['disabledUserMessage', { groupId, chatId: ids.linxia }, ''],
  ['removeUserFromGroup', { groupId, chatId: ids.zhouning }, 'linxia shenyu'],
  ['removeUserFromGroup', { groupId, chatId: ids.shenyu }, 'linxia'],
  ['removeUserFromGroup', { groupId, chatId: ids.linxia }, ''],
  ['removeUserFromGroup', { groupId, chatId: ids.xiaoman }, ''],
  ['exitGroup', groupId, 'shenyu zhouning'],
  ['dismissGroup', groupId, 'linxia'],
  ['deleteFriend', ids.shenyu, 'linxia zhouning'],
  ['saveFriendRemark', { friendId: ids.shenyu, relationRemark: '' }, 'linxia zhouning'],
  ['applyRelation', { relationId: ids.shenyu, relationType: 'friend' }, 'xiaoman'],
  ['applyRelation', { relationId: groupId, relationType: 'group' }, 'xiaoman'],
  ['saveChatUserInfo', { chatAccount: 'teatime' }, everyone],
  ['saveChatUserInfo', { chatAccount: 'ShenYu' }, ''],
  ['saveChatUserInfo', { nickName: '小林', avatar: 'user/2.png' }, ''],
  ['getMyFriends', '1', everyone],
  ['autoAddGroup', '1', ''],
];

it.each(cases)('accepts %s %j only from: %s', (cmd, body, may) => {
  for (const name of names) {
    // Each sender gets a new sandbox, as an accepted dismissGroup or exitGroup would otherwise
    // change the answer for the names after it.
    const refusal = gather()[name].order(cmd, body);
    // A refusal has to contain four Chinese characters in a row, so a bare error code or an
    // English exception message would fail the row.
    if (may.split(' ').includes(name)) expect(refusal, name).toBeUndefined();
    else expect(refusal, name).toMatch(/[一-龥]{4}/);
  }
});

it('lets muted members read but not write, and administrators write in a muted group', () => {
  const { linxia, shenyu, zhouning } = gather();
  shenyu.order('disabledUserMessage', { groupId, chatId: ids.zhouning });
  expect(zhouning.order('groupMessage', speak())).toBe('您已被禁言');
  // The personal mute is lifted before the whole group is muted, so that the next refusal can come
  // only from the group's own setting.
  shenyu.order('enabledUserMessage', { groupId, chatId: ids.zhouning });
  expect(zhouning.order('groupMessage', speak())).toBeUndefined();
  linxia.order('saveGroupInfo', { groupId, disabledMessage: true });
  expect(zhouning.order('groupMessage', speak())).toBe('群主已开启全员禁言');
  expect(shenyu.order('groupMessage', speak())).toBeUndefined();
  // The muted member still receives what the administrator has just written.
  expect(zhouning.last('groupMessage').from).toBe(ids.shenyu);
});

it('lets only the member or administrators concerned decide an application, and only once', () => {
  const { linxia, shenyu, zhouning, xiaoman } = gather();
  const decide = (applyId: string) => ({ applyId, state: 'agree' });
  xiaoman.order('applyRelation', { relationId: groupId, relationType: 'group' });
  // One application from the seed data, azhe's, and the one xiaoman has just sent make 2.
  // Zhouning, a plain member, is told of 0.
  expect(shenyu.last('updateNeedHandleApplyCount')).toMatchObject({ needHandleGroupApplyCount: 2 });
  expect(zhouning.last('updateNeedHandleApplyCount')).toMatchObject({
    needHandleGroupApplyCount: 0,
  });
  const applications = ['300001', '300002', '300003'];
  // Tries to accept all three in turn and returns true for each refusal. Accepting takes effect,
  // so the order of the clients below matters.
  const refusals = (client: ChatClient) =>
    applications.map((id) => client.order('confirmApplyRelation', decide(id)) !== undefined);
  expect(refusals(zhouning)).toEqual([true, true, true]);
  expect(refusals(xiaoman)).toEqual([true, true, true]);
  // The first is xiaoman's application for linxia's friendship.
  expect(refusals(shenyu)).toEqual([true, false, false]);
  // Linxia owns the group, yet the second and third are refused because shenyu has already decided
  // them.
  expect(refusals(linxia)).toEqual([false, true, true]);
  expect(xiaoman.last('updateFriend')).toMatchObject({ id: ids.linxia });
  // Three members from the seed data plus azhe and xiaoman make 5.
  expect(xiaoman.last('updateGroup')).toMatchObject({ id: groupId, userCount: 5 });
});
