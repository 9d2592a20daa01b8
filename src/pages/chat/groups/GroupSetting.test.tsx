// @vitest-environment jsdom
import { act } from 'react';
import { expect, it } from 'vitest';
import { ChatConfig } from '../../../domain/chat/ChatConfig';
import { ChatGroupInfo } from '../../../domain/chat/ChatGroupInfo';
import { ChatUserInfo } from '../../../domain/chat/ChatUserInfo';
import { RefreshChatConfigAction } from '../../../store/slices/chatConfig';
import { RefreshChatMyGroupsAction } from '../../../store/slices/chatMyGroups';
import { RefreshChatUserInfoAction } from '../../../store/slices/chatUserInfo';
import { store } from '../../../store/store';
import { mount } from '../../../testing/mount';
import { GroupSetting } from './GroupSetting';

const byAdmins = ['群组头像', '复制', '群组名称', '全员禁言'];
const listByOwner = (...invitation: readonly string[]) => [
  '群组头像',
  '复制',
  '群组名称',
  '设置群公告无',
  '全员禁言',
  ...invitation,
  '设置群管理员',
  '群主管理权转让',
  '红包发送金额设定',
  '群组简介',
  '解散群组',
];

const show = async (group: object, allowGroupAdminInvitationUser: boolean) => {
  const chatGroupInfo = ChatGroupInfo.fromJson({ id: '7', createdTime: 1, ...group });
  await act(async () => {
    store.dispatch(RefreshChatUserInfoAction(ChatUserInfo.fromJson({ id: '1' })));
    store.dispatch(RefreshChatConfigAction(ChatConfig.fromJson({ allowGroupAdminInvitationUser })));
    store.dispatch(RefreshChatMyGroupsAction({ chatGroupInfo }));
  });
};

it('offers exactly the allowed settings, also after the rights change', async () => {
  const { place } = await mount(<GroupSetting groupId="7" />);
  const listOffers = () =>
    [...place.querySelectorAll('main button:enabled')].map(
      (button) => (button.closest('label') ?? button).textContent,
    );

  const owned = { ownerId: '1', adminUsers: ['1', '2'] };
  const handedOver = { ownerId: '2', adminUsers: ['1', '2'] };
  const lost = { ownerId: '2', adminUsers: ['2'] };
  const rights = [
    { group: owned, canInvite: false, offers: listByOwner() },
    { group: owned, canInvite: true, offers: listByOwner('邀请好友入群') },
    { group: handedOver, canInvite: true, offers: [...byAdmins, '邀请好友入群'] },
    { group: handedOver, canInvite: false, offers: byAdmins },
    { group: lost, canInvite: true, offers: ['复制'] },
  ];
  for (const { group, canInvite, offers } of rights) {
    await show(group, canInvite);
    expect(listOffers()).toEqual(offers);
  }
  await act(async () => store.dispatch(RefreshChatMyGroupsAction({ removeId: '7' })));
  expect(place.textContent).toContain('您已被群主移出此群组');
});
