/*
 * Handles the commands that create, change and leave groups. A command first finds the group and
 * checks the caller's role, then the other members involved, and only then changes anything,
 * because a refusal is thrown and nothing is rolled back. Changes to a group end with
 * `groups.tell`, and whoever gains or loses a role or membership gets new application counts.
 * Owners count as administrators: both commands that assign roles keep the owner in `admins`.
 */
import { parseJson } from '../../../src/domain/json/parseJson';
import {
  asMap,
  asText,
  readFlag,
  readListOf,
  readText,
  required,
} from '../../../src/domain/json/read';
import { Refusal } from '../../protocol/Refusal';
import { readAmount } from '../../state/money';
import type { Chat } from '../Chat';
import { describeGroup, type Group, limitNames } from '../Groups';
import type { Member } from '../Members';
import { createUuid } from '../Messages';
import type { Command, Commands } from './Command';

/**
 * Keeps the order and any duplicates of the client's list. A missing list is refused.
 */
const readMembers = ({ chat, body }: Command, key: string) =>
  required(readListOf(asText), body, key).map((id) => chat.members.find(id));

const checkOwner = (group: Group, member: Member) => {
  if (group.owner !== member) throw new Refusal('not_owner', '只有群主可以进行此操作');
};

/** Returns the group if the member is an administrator. */
const findGroup = ({ chat, member, body }: Command): Group => {
  const group = chat.groups.find(required(readText, body, 'groupId'));
  if (!group.admins.has(member)) throw new Refusal('not_admin', '只有群管理员可以进行此操作');
  return group;
};

/**
 * An ordinary member is refused as `not_admin`, and an administrator who does not own the group as
 * `not_owner`.
 */
const findOwnGroup = (command: Command): Group => {
  const group = findGroup(command);
  checkOwner(group, command.member);
  return group;
};

/** Returns the member whom an administrator wants to mute or remove. */
const findOther = ({ chat, member, body }: Command, group: Group): Member => {
  const other = chat.members.find(required(readText, body, 'chatId'));
  if (!group.members.includes(other)) throw new Refusal('not_in_group', '该用户不在群中');
  // Protects the owner from other administrators, and keeps members from removing themselves here,
  // which is what `exitGroup` is for.
  if (other === member || other === group.owner)
    throw new Refusal('not_admin', '不能对群主或自己进行此操作');
  return other;
};

const checkFriends = (chat: Chat, member: Member, others: readonly Member[]) => {
  // Needs its own check, since `every` is true for an empty list.
  if (others.length === 0) throw new Refusal('invalid_parameter', '请选择好友');
  if (!others.every((other) => chat.friends.has(member, other)))
    throw new Refusal('not_friends', '只能邀请自己的好友');
};

const readName = (text: string) => {
  // The length is taken before trimming: 19 characters with two spaces around them count as 21 and
  // are refused.
  if (!text.trim() || text.length > 20)
    throw new Refusal('invalid_parameter', '群组名称须为1至20个字');
  return text.trim();
};

const readBrief = (text: string) => {
  // An empty text is allowed and so are exactly 30 characters.
  if (text.length > 30) throw new Refusal('invalid_parameter', '群组简介不能大于30字符');
  return text;
};

/** Saves what administrators may change. Everything else is up to the owner. */
const saveByAdmin = (group: Group, { body }: Command) => {
  // Makes one change per command, by the first key that matches: with both `avatar` and
  // `groupName`, only the avatar changes. `false` means that nothing matched and the owner's
  // fields are next.
  if ('avatar' in body) group.avatar = required(readText, body, 'avatar');
  else if ('groupName' in body) group.name = readName(required(readText, body, 'groupName'));
  else if ('disabledMessage' in body) group.isMuted = required(readFlag, body, 'disabledMessage');
  else return false;
  return true;
};

const saveLimits = (group: Group, { body }: Command) => {
  // Works on a copy, so that a refusal further down leaves the group's limits as they were.
  const limits = { ...group.limits };
  for (const name of limitNames) {
    const text = readText(body, name);
    // Empty text removes a limit, while a name that is absent from the body leaves it alone.
    if (text === '') delete limits[name];
    else if (text !== undefined) limits[name] = readAmount(text);
  }
  // A missing minimum counts as 0 and a missing maximum as infinite, so a single bound is
  // accepted. The check covers old and new values together: raising only the minimum above the
  // stored maximum is refused.
  for (const kind of ['Normal', 'Cattle', 'Thunder'] as const)
    if ((limits[`min${kind}Money`] ?? 0) > (limits[`max${kind}Money`] ?? Infinity))
      throw new Refusal('invalid_parameter', '最小金额不能大于最大金额');
  group.limits = limits;
};

const saveByOwner = (group: Group, command: Command) => {
  const { body, member } = command;
  checkOwner(group, member);
  if ('brief' in body) group.brief = readBrief(required(readText, body, 'brief'));
  else if ('noticeJson' in body) {
    const text = required(readText, body, 'noticeJson');
    // Parsed only as a check, so that text which is not a JSON object is refused. The group keeps
    // the text as received.
    asMap(parseJson(text));
    group.noticeJson = text;
  } else saveLimits(group, command);
};

export const groupCommands: Commands = {
  getMyGroups: ({ chat, member, tell }) =>
    tell('myGroups', chat.groups.list(member).map(describeGroup)),

  createGroup(command) {
    const { chat, member, body } = command;
    chat.checkSwitch('allowUserCreateGroup');
    // Members are compared by identity here, so an id sent twice adds its member once.
    const others = [...new Set(readMembers(command, 'userIds'))];
    checkFriends(chat, member, others);
    // All fields are read and checked before the group is founded.
    const founding = {
      owner: member,
      name: readName(required(readText, body, 'groupName')),
      avatar: required(readText, body, 'avatar'),
      brief: readBrief(required(readText, body, 'brief')),
    };
    chat.groups.found(founding, others);
  },

  saveGroupInfo(command) {
    const group = findGroup(command);
    // Ordinary administrators get past this line only with one of their own fields; `saveByOwner`
    // refuses them the rest.
    if (!saveByAdmin(group, command)) saveByOwner(group, command);
    command.chat.groups.tell(group);
  },

  transferGroupOwner(command) {
    const group = findOwnGroup(command);
    const owner = command.chat.members.find(required(readText, command.body, 'newOwnerId'));
    if (!group.members.includes(owner)) throw new Refusal('not_in_group', '该用户不在群中');
    group.owner = owner;
    // The former owner stays an administrator, because nobody is taken out of the set.
    group.admins.add(owner);
    // A muted member can become owner, but administrators are not to be muted;
    // `disabledUserMessage` refuses it too.
    group.muted.delete(owner);
    command.chat.groups.tell(group);
    command.chat.applications.tellCounts(owner);
  },

  setGroupAdmins(command) {
    const group = findOwnGroup(command);
    // The client's list can contain members who have left since.
    const admins = readMembers(command, 'groupAdmins').filter((admin) =>
      group.members.includes(admin),
    );
    const before = group.admins;
    // The owner is put in first and so stays an administrator even if the client's list omits
    // them.
    group.admins = new Set([group.owner, ...admins]);
    for (const admin of admins) group.muted.delete(admin);
    command.chat.groups.tell(group);
    // Both those who lost the role and those who gained it need new counts. From A and B to B and
    // C, the set tells A, B and C once each.
    for (const member of new Set([...before, ...admins]))
      command.chat.applications.tellCounts(member);
  },

  inviteFriendToGroup(command) {
    const { chat, member, tell } = command;
    const group = findGroup(command);
    chat.checkSwitch('allowGroupAdminInvitationUser');
    const friends = readMembers(command, 'friendIds');
    checkFriends(chat, member, friends);
    // Friends who are already in the group are passed over without an error. The others become
    // applications that carry the inviter.
    for (const applicant of friends)
      if (!group.members.includes(applicant))
        chat.applications.add({ applicant, group, inviter: member });
    tell('info', '邀请已发送');
  },

  disabledUserMessage(command) {
    const group = findGroup(command);
    const other = findOther(command, group);
    if (group.admins.has(other)) throw new Refusal('not_admin', '不能禁言群管理员');
    group.muted.add(other);
    command.chat.groups.tell(group);
  },

  enabledUserMessage(command) {
    const group = findGroup(command);
    // Lifting a mute that does not exist changes nothing, and the group is told all the same.
    group.muted.delete(findOther(command, group));
    command.chat.groups.tell(group);
  },

  removeUserFromGroup(command) {
    const group = findGroup(command);
    const other = findOther(command, group);
    // Must come before the notice below, which goes to those still in `members`. All of them get
    // it under the same `uuid`.
    command.chat.groups.leave(group, other);
    command.chat.applications.tellCounts(other);
    const uuid = createUuid();
    const body = { relationId: group.id, fromId: other.id, uuid, timeline: command.chat.now() };
    for (const { mailbox } of group.members) mailbox.deliver('deleteGroupUserMessage', uuid, body);
  },

  exitGroup({ chat, member, text }) {
    const group = chat.groups.find(text);
    if (!group.members.includes(member)) throw new Refusal('not_in_group', '您不在此群中');
    // A group must not be left without its owner, who has to transfer or dissolve it first.
    if (group.owner === member)
      throw new Refusal('owner_stays', '群主不能退出群，请先转让群主管理权');
    chat.groups.leave(group, member);
    chat.applications.tellCounts(member);
  },

  dismissGroup({ chat, member, text }) {
    const group = chat.groups.find(text);
    checkOwner(group, member);
    chat.groups.dismiss(group);
    // Pending applications would otherwise refer to a group that is gone.
    chat.applications.forget(group);
  },
};
