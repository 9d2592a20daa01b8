import { RouteHelper } from '../../../navigation/RouteHelper';
import { sendCommand } from '../../../services/chat/sendCommand';
import { useAppState } from '../../../store/useAppState';
import { ChatAvatar } from '../../../ui/chat/ChatAvatar';
import { checkChat } from '../../../ui/checkChat';
import { copyText } from '../../../ui/copyText';
import { chooseInSheet } from '../../../ui/dialog/chooseInSheet';
import { iconCopy, iconEdit } from '../../../ui/icons/common';
import { LoadingPage } from '../../../ui/page/LoadingPage';
import { Page } from '../../../ui/page/Page';
import { LineActionBar } from '../../../ui/rows/LineActionBar';
import { editProfile } from './editProfile';

const chooseAvatar = async (current: string | undefined) => {
  const avatar = await RouteHelper.pushWidget('UserSelectAvatar', { current });
  if (avatar !== undefined && avatar !== current && checkChat())
    sendCommand('saveChatUserInfo', { avatar });
};

const offerAccount = async (chatAccount: string) => {
  const choice = await chooseInSheet({
    label: '汀语账号',
    choices: [
      { text: '复制', icon: iconCopy, act: () => copyText(chatAccount) },
      { text: '修改', icon: iconEdit },
    ],
  });
  if (choice) RouteHelper.pushWidget('EditChatAccountRemind');
};

/** Edits the user's chat profile. The page shows each change once the server has accepted it. */
export const SetChatUserInfo = () => {
  const profile = useAppState((state) => state.chatUserInfo);
  return (
    <Page>
      {profile ? (
        <>
          <LineActionBar
            onClicked={() => chooseAvatar(profile.avatar)}
            text="头像："
            value={<ChatAvatar name={profile.avatar} size={180} />}
          />
          <LineActionBar
            onClicked={() => editProfile('nickName', profile.nickName)}
            text="昵称："
            value={profile.nickName}
          />
          <LineActionBar
            onClicked={() => offerAccount(profile.chatAccount)}
            text="汀语账号："
            value={profile.chatAccount}
          />
        </>
      ) : (
        <LoadingPage />
      )}
    </Page>
  );
};
