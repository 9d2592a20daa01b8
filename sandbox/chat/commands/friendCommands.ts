/*
 * Handles the commands around friendships, and the applications to friends and groups alike.
 * Applying only files a request; the other side settles it later with `confirmApplyRelation`.
 */
import { readText, required } from '../../../src/domain/json/read';
import { Refusal } from '../../protocol/Refusal';
import { describeFriend } from '../Friends';
import type { Commands } from './Command';

export const friendCommands: Commands = {
  getMyFriends: ({ chat, member, tell }) =>
    tell(
      'myFriends',
      chat.friends.list(member).map((friendship) => describeFriend(friendship, member)),
    ),

  // The text is the bare id of the friend.
  deleteFriend: ({ chat, member, text }) => chat.friends.remove(chat.friends.find(member, text)),

  saveFriendRemark({ chat, member, body }) {
    const friendship = chat.friends.find(member, required(readText, body, 'friendId'));
    // Each side has its own remark, so only the member who wrote it is told.
    friendship.remarks.set(member, required(readText, body, 'relationRemark'));
    chat.friends.tell(friendship, member);
  },

  applyRelation({ chat, member, body, tell }) {
    const id = required(readText, body, 'relationId');
    if (required(readText, body, 'relationType') === 'friend') {
      // The switch is checked before the id is looked up, so a closed function refuses every id
      // alike.
      chat.checkSwitch('allowUserAddFriend');
      const friend = chat.members.find(id);
      if (friend === member) throw new Refusal('invalid_parameter', '不能添加自己为好友');
      if (chat.friends.has(member, friend)) throw new Refusal('friends_already', '已经是好友关系');
      chat.applications.add({ applicant: member, friend });
    } else {
      chat.checkSwitch('allowUserApplyGroup');
      const group = chat.groups.find(id);
      if (group.members.includes(member)) throw new Refusal('in_group_already', '已经加入此群');
      chat.applications.add({ applicant: member, group });
    }
    tell('info', '申请已发送，请等待处理');
  },

  confirmApplyRelation({ chat, member, body }) {
    // Checked here so that `decide` gets one of the two known words and nothing else from the
    // client.
    const state = required(readText, body, 'state');
    if (state !== 'agree' && state !== 'refuse')
      throw new Refusal('invalid_parameter', `参数错误：${state}`);
    // The client returns the id as received, as a number or text.
    chat.applications.decide(member, String(body.applyId), state);
  },
};
