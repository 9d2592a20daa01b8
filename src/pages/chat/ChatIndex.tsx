import { useEffect } from 'react';
import { followNames } from '../../services/chat/followNames';
import { sendCommand } from '../../services/chat/sendCommand';
import { ChatMessageVideoChangeEvent } from '../../store/events/ChatEvents';
import { unknownFriends } from '../../store/slices/chatMyFriends';
import { unknownGroups } from '../../store/slices/chatMyGroups';
import { store } from '../../store/store';
import { useAppState } from '../../store/useAppState';
import { useEvent } from '../../store/useEvent';
import { iconSettings } from '../../ui/icons/account';
import { iconDiscover, iconFriends } from '../../ui/icons/chat';
import { iconChat } from '../../ui/icons/main';
import { Tabs } from '../../ui/list/Tabs';
import { LoadingPage } from '../../ui/page/LoadingPage';
import { Page } from '../../ui/page/Page';
import { FriendGroupsPage } from './contacts/FriendGroupsPage';
import { LastMessageRecordPage } from './contacts/LastMessageRecordPage';
import { MySettingPage } from './contacts/MySettingPage';
import { TimelinePage } from './contacts/TimelinePage';

/** Asks again for what the server has told with the connection, where that got lost on the way. */
const askForMissing = () => {
  const { chatUserInfo, chatMyFriends, chatMyGroups } = store.getState();
  if (!chatUserInfo) sendCommand('getChatUserInfo');
  if (chatMyFriends === unknownFriends) sendCommand('getMyFriends');
  if (chatMyGroups === unknownGroups) sendCommand('getMyGroups');
};

/** The server hands out what it kept while the client was away only when it is asked. */
const useKeptMessages = () => {
  useEffect(() => {
    sendCommand('receiveOutlineMessage');
    let lastCount = 0;
    const often = setInterval(() => {
      const { chatOutlineMessageCount: count } = store.getState();
      // While it falls they are being taken in; a slow phone would never get through what comes again meanwhile.
      if (count > 0 && count >= lastCount) sendCommand('receiveOutlineMessage');
      lastCount = count;
      askForMissing();
    }, 5000);
    const seldom = setInterval(() => sendCommand('receiveOutlineMessageCount'), 60_000);
    return () => {
      clearInterval(often);
      clearInterval(seldom);
    };
  }, []);
};

/** The phone's keyboard goes with the field that it belongs to. */
const closeKeyboard = () => {
  if (document.activeElement instanceof HTMLElement) document.activeElement.blur();
};

/** The chat home. Once shown it lives as long as the main screen. */
export const ChatIndex = () => {
  const isReceiving = useAppState((state) => state.chatOutlineMessageCount > 0);
  const hasProfile = useAppState((state) => state.chatUserInfo !== undefined);
  const unread = useAppState((state) => state.chatUnReadMessageCount);
  const applications = useAppState(
    ({ needHandleApplyCount: counts }) =>
      counts.needHandleFriendApplyCount + counts.needHandleGroupApplyCount,
  );

  useKeptMessages();
  // The second tab orders its names by them.
  useEffect(followNames, []);
  useEvent(ChatMessageVideoChangeEvent, ({ messageVideoSet }) => {
    const { isOpen, disableFriends, openGroups } = messageVideoSet;
    sendCommand('saveChatUserInfo', {
      messageVideoSet: JSON.stringify({ isOpen, disableFriends, openGroups }),
    });
  });

  return (
    <Page title={isReceiving ? '收取中...' : '在线汀语'}>
      {hasProfile ? (
        <Tabs
          canSwipe={false}
          onSelect={closeKeyboard}
          tabs={[
            {
              value: 'messages',
              label: '消息',
              icon: iconChat,
              badge: unread,
              content: <LastMessageRecordPage />,
            },
            {
              value: 'friends',
              label: '好友群',
              icon: iconFriends,
              badge: applications,
              content: <FriendGroupsPage />,
            },
            { value: 'discovery', label: '发现', icon: iconDiscover, content: <TimelinePage /> },
            { value: 'settings', label: '设置', icon: iconSettings, content: <MySettingPage /> },
          ]}
        />
      ) : (
        <LoadingPage />
      )}
    </Page>
  );
};
