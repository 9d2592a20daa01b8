/*
 * Checks what the list shows for friend and group applications, depending on who reads them and
 * how far they have got. The reader's chat id is '1' throughout; the rows vary the applicant or
 * the administrators, the invitation flag and the state code.
 */
import { describe, expect, it } from 'vitest';
import { ChatApplication } from './ChatApplication';
import { describeFriendApplication, describeGroupApplication } from './describeApplication';

/**
 * Month 0 is January, which gives the 2027-01-01 in the expected notes.
 */
const createdTime = new Date(2027, 0, 1).getTime();
const person = { id: '2', nickName: '小满', avatar: 'user/2.png' };
/**
 * The given fields are spread last, so a case can override the defaults.
 */
const read = (json: object) =>
  ChatApplication.fromJson({ id: 9, createdTime, applyUserInfo: person, ...json } as never);

describe('describeFriendApplication', () => {
  const own = { id: '1', nickName: '林夏', avatar: 'user/1.png' };
  // Only '2' is a friend, so the agreed application to '3' must offer no conversation.
  const friends = { '2': {} };
  it.each([
    ['received', '2', own, 0, '添加您为好友', true, undefined],
    ['refused', '2', own, 2, '添加您为好友', false, undefined],
    ['sent', '1', person, 0, '2027-01-01 添加他为好友', false, undefined],
    ['agreed', '1', person, 1, '2027-01-01 添加他为好友', false, '2'],
    [
      'agreed, but no longer a friend',
      '1',
      { ...person, id: '3' },
      1,
      '2027-01-01 添加他为好友',
      false,
      undefined,
    ],
  ])('%s', (_, chatId, relationObject, code, note, canDecide, friendId) => {
    const application = read({ chatId, relationObject, state: { code, descrip: '' } });
    const listed = describeFriendApplication(application, '1', friends);
    expect(listed).toMatchObject({ name: '小满', note, canDecide });
    expect(listed.conversation?.relationId).toBe(friendId);
  });
});

describe('describeGroupApplication', () => {
  const group = { id: '5', name: '茶会', avatar: 'group/text/3.png' };
  // Exactly one of administrator and invitation must hold for a decision: administrators decide on
  // applications, invited users on invitations.
  it.each([
    ['admin, application', ['1'], false, 0, '小满', '申请加入群:茶会', true],
    ['admin, invitation', ['1'], true, 0, '小满', '您邀请他加入群：茶会', false],
    ['invited', [], true, 0, '小满', '邀请您加入群：茶会', true],
    ['invited and agreed', [], true, 1, '小满', '邀请您加入群：茶会', false],
    ['applicant', [], false, 0, '茶会', '2027-01-01 申请加入', false],
  ])('%s', (_, adminUsers, flag, code, name, note, canDecide) => {
    const application = read({
      relationObject: { ...group, adminUsers },
      isInvite: { flag },
      state: { code, descrip: '' },
    });
    const listed = describeGroupApplication(application, '1');
    expect(listed).toMatchObject({ name, note, canDecide });
    // Only the agreed row opens the group '5'; a pending one has no conversation.
    expect(listed?.conversation?.relationId).toBe(code === 1 ? '5' : undefined);
  });

  it('omits an application without its group', () => {
    expect(describeGroupApplication(read({}), '1')).toBeUndefined();
  });
});
