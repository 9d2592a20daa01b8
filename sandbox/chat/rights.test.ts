import { beforeEach, expect, it } from 'vitest';
import type { JsonMap } from '../../src/domain/json/parseJson';
import type { Message2ServerCmd } from '../../src/server/sockets/commands';
import { State } from '../state/State';
import { type ChatClient, joinChat } from '../testing/joinChat';
import { createUuid } from './Messages';

/*
 * linxia owns the group, shenyu is an administrator, zhouning a member; xiaoman knows none of them and is in no group of
 * theirs.
 */
const names = ['linxia', 'shenyu', 'zhouning', 'xiaoman'] as const;
type Name = (typeof names)[number];
let everybody: Readonly<Record<Name, ChatClient>>;
let groupId = '';

beforeEach(() => {
  const state = new State();
  everybody = Object.fromEntries(
    names.map((name) => [name, joinChat(state, name)]),
  ) as typeof everybody;
  groupId = state.chat.groups.list(everybody.zhouning.member)[0]?.id ?? '';
});

const idOf = (name: Name) => everybody[name].member.id;

type Body = () => string | JsonMap;
const inGroup =
  (more: () => JsonMap = () => ({})): Body =>
  () => ({ groupId, ...more() });
const about = (name: Name) => inGroup(() => ({ chatId: idOf(name) }));
const speech = (more: () => JsonMap = () => ({})): Body =>
  inGroup(() => ({
    uuid: createUuid(),
    messageType: 'text',
    messageContent: '好',
    atChatIds: [],
    ...more(),
  }));
const save = (key: string, value: string | boolean) => inGroup(() => ({ [key]: value }));
const toFriend =
  (name: Name, more: JsonMap = {}): Body =>
  () => ({
    relationId: idOf(name),
    uuid: createUuid(),
    messageType: 'text',
    messageContent: '好',
    ...more,
  });

/** What each may do: a refusal says why not, all else is done. */
const cases: readonly (readonly [
  Message2ServerCmd,
  string,
  Body,
  Partial<Record<Name, string>>,
])[] = [
  [
    'friendMessage',
    'to shenyu',
    toFriend('shenyu'),
    { shenyu: '不是您的好友', xiaoman: '不是您的好友' },
  ],
  [
    'friendMessage',
    'a receipt',
    toFriend('shenyu', { messageType: 'receiveRedPacket' }),
    { linxia: '不能发送', zhouning: '不能发送', shenyu: '不是您的好友', xiaoman: '不是您的好友' },
  ],
  ['groupMessage', 'a text', speech(), { xiaoman: '不在此群' }],
  [
    'groupMessage',
    'a note',
    speech(() => ({ messageType: 'info' })),
    { linxia: '不能发送', shenyu: '不能发送', zhouning: '不能发送', xiaoman: '不在此群' },
  ],
  [
    'groupMessage',
    'to all',
    speech(() => ({ atChatIds: ['0000000000'] })),
    { zhouning: '管理员', xiaoman: '不在此群' },
  ],
  [
    'saveGroupInfo',
    'its name',
    save('groupName', '茶会'),
    { zhouning: '管理员', xiaoman: '管理员' },
  ],
  [
    'saveGroupInfo',
    'silence',
    save('disabledMessage', true),
    { zhouning: '管理员', xiaoman: '管理员' },
  ],
  [
    'saveGroupInfo',
    'its brief',
    save('brief', '喝茶'),
    { shenyu: '群主', zhouning: '管理员', xiaoman: '管理员' },
  ],
  [
    'saveGroupInfo',
    'its notice',
    save('noticeJson', '{"noticeType":"text"}'),
    { shenyu: '群主', zhouning: '管理员', xiaoman: '管理员' },
  ],
  [
    'saveGroupInfo',
    'its limits',
    save('maxCattleMoney', '20'),
    { shenyu: '群主', zhouning: '管理员', xiaoman: '管理员' },
  ],
  [
    'transferGroupOwner',
    'to zhouning',
    inGroup(() => ({ newOwnerId: idOf('zhouning') })),
    { shenyu: '群主', zhouning: '管理员', xiaoman: '管理员' },
  ],
  [
    'setGroupAdmins',
    'to zhouning',
    inGroup(() => ({ groupAdmins: [idOf('zhouning')] })),
    { shenyu: '群主', zhouning: '管理员', xiaoman: '管理员' },
  ],
  [
    'inviteFriendToGroup',
    'xiaoman',
    inGroup(() => ({ friendIds: [idOf('xiaoman')] })),
    { linxia: '自己的好友', shenyu: '自己的好友', zhouning: '管理员', xiaoman: '管理员' },
  ],
  ['disabledUserMessage', 'zhouning', about('zhouning'), { zhouning: '管理员', xiaoman: '管理员' }],
  [
    'disabledUserMessage',
    'the owner',
    about('linxia'),
    { linxia: '不能对群主', shenyu: '不能对群主', zhouning: '管理员', xiaoman: '管理员' },
  ],
  [
    'disabledUserMessage',
    'shenyu',
    about('shenyu'),
    { linxia: '不能禁言群管理员', shenyu: '或自己', zhouning: '管理员', xiaoman: '管理员' },
  ],
  [
    'removeUserFromGroup',
    'shenyu',
    about('shenyu'),
    { shenyu: '或自己', zhouning: '管理员', xiaoman: '管理员' },
  ],
  [
    'removeUserFromGroup',
    'a stranger',
    about('xiaoman'),
    { linxia: '不在群中', shenyu: '不在群中', zhouning: '管理员', xiaoman: '管理员' },
  ],
  ['exitGroup', '', () => groupId, { linxia: '群主不能退出', xiaoman: '不在此群' }],
  ['dismissGroup', '', () => groupId, { shenyu: '群主', zhouning: '群主', xiaoman: '群主' }],
  [
    'deleteFriend',
    'shenyu',
    () => idOf('shenyu'),
    { shenyu: '不是您的好友', xiaoman: '不是您的好友' },
  ],
  [
    'applyRelation',
    'to be a friend of shenyu',
    () => ({ relationId: idOf('shenyu'), relationType: 'friend' }),
    { linxia: '已经是好友', shenyu: '自己', zhouning: '已经是好友' },
  ],
  [
    'applyRelation',
    'to the group',
    () => ({ relationId: groupId, relationType: 'group' }),
    { linxia: '已经加入', shenyu: '已经加入', zhouning: '已经加入' },
  ],
  [
    'saveChatUserInfo',
    'a taken account',
    () => ({ chatAccount: 'ShenYu' }),
    { linxia: '已被使用', shenyu: '已被使用', zhouning: '已被使用', xiaoman: '已被使用' },
  ],
  [
    'saveChatUserInfo',
    'two things at once',
    () => ({ nickName: '小林', avatar: 'user/2.png' }),
    { linxia: '一项', shenyu: '一项', zhouning: '一项', xiaoman: '一项' },
  ],
  [
    'autoAddGroup',
    '',
    () => '1',
    { linxia: '未知', shenyu: '未知', zhouning: '未知', xiaoman: '未知' },
  ],
];

it.each(
  cases.flatMap(([cmd, what, body, refusals]) =>
    names.map((name) => [name, cmd, what, refusals[name], body] as const),
  ),
)('answers %s who sends %s %s: %s', (name, cmd, _, refusal, body) => {
  const answer = everybody[name].order(cmd, body());
  if (refusal) expect(answer).toContain(refusal);
  else expect(answer).toBeUndefined();
});

it('lets whoever is muted hear and not speak, and administrators speak in a silent group', () => {
  const { linxia, shenyu, zhouning } = everybody;
  shenyu.order('disabledUserMessage', about('zhouning')());
  expect(zhouning.order('groupMessage', speech()())).toBe('您已被禁言');
  shenyu.order('enabledUserMessage', about('zhouning')());
  expect(zhouning.order('groupMessage', speech()())).toBeUndefined();
  linxia.order('saveGroupInfo', save('disabledMessage', true)());
  expect(zhouning.order('groupMessage', speech()())).toBe('群主已开启全员禁言');
  expect(shenyu.order('groupMessage', speech()())).toBeUndefined();
  expect(zhouning.last('groupMessage').from).toBe(idOf('shenyu'));
});

it('lets only those decide whom an application or invitation concerns, and once', () => {
  const { linxia, shenyu, zhouning, xiaoman } = everybody;
  const decide = (applyId: string) => ({ applyId, state: 'agree' });
  xiaoman.order('applyRelation', { relationId: groupId, relationType: 'group' });
  expect(shenyu.last('updateNeedHandleApplyCount')).toMatchObject({ needHandleGroupApplyCount: 2 });
  expect(zhouning.last('updateNeedHandleApplyCount')).toMatchObject({
    needHandleGroupApplyCount: 0,
  });
  const ids = ['300001', '300002', '300003'];
  const refusals = (client: ChatClient) =>
    ids.map((id) => client.order('confirmApplyRelation', decide(id)) !== undefined);
  expect(refusals(zhouning)).toEqual([true, true, true]);
  expect(refusals(xiaoman)).toEqual([true, true, true]);
  // The first is xiaoman's wish to be linxia's friend.
  expect(refusals(shenyu)).toEqual([true, false, false]);
  expect(refusals(linxia)).toEqual([false, true, true]);
  expect(xiaoman.last('updateFriend')).toMatchObject({ id: idOf('linxia') });
  expect(xiaoman.last('updateGroup')).toMatchObject({ id: groupId, userCount: 5 });
});
