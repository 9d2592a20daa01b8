// @vitest-environment jsdom
import { act } from 'react';
import { expect, it, vi } from 'vitest';
import { SqfliteHelper } from '../../../device/chatDatabase/SqfliteHelper';
import { ChatGroupInfo } from '../../../domain/chat/ChatGroupInfo';
import { ChatUserInfo } from '../../../domain/chat/ChatUserInfo';
import { RefreshChatMyFriendsAction } from '../../../store/slices/chatMyFriends';
import { RefreshChatMyGroupsAction } from '../../../store/slices/chatMyGroups';
import { RefreshChatOutlineMessageCountAction } from '../../../store/slices/chatOutlineMessageCount';
import { store } from '../../../store/store';
import { mount } from '../../../testing/mount';
import { LastMessageRecordPage } from './LastMessageRecordPage';

const none = '没有最近汀语记录';

it('says that there are no messages only once none are arriving', async () => {
  vi.spyOn(SqfliteHelper, 'getDatabase').mockReturnValue({
    ask: async () => [] as never,
    isOpening: () => false,
  });
  const chatUserInfo = ChatUserInfo.fromJson({ id: '8' });
  const chatGroupInfo = ChatGroupInfo.fromJson({ id: '7', createdTime: 0 });
  store.dispatch(RefreshChatMyFriendsAction({ chatUserInfo }));
  store.dispatch(RefreshChatMyGroupsAction({ chatGroupInfo }));
  store.dispatch(RefreshChatOutlineMessageCountAction(3));
  const { place } = await mount(<LastMessageRecordPage />);
  expect(place.textContent).not.toContain(none);
  await act(async () => store.dispatch(RefreshChatOutlineMessageCountAction(0)));
  expect(place.textContent).toContain(none);
});
