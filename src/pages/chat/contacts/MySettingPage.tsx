import { fillPlaceholders } from '../../../domain/text/fillPlaceholders';
import { RouteHelper } from '../../../navigation/RouteHelper';
import { store } from '../../../store/store';
import { useAppState } from '../../../store/useAppState';
import { Icon } from '../../../ui/Icon';
import { iconForward } from '../../../ui/icons/common';
import { PullToRefresh } from '../../../ui/list/PullToRefresh';
import { LineActionBar } from '../../../ui/rows/LineActionBar';
import { LineSection } from '../../../ui/rows/LineSection';
import { openShares } from '../../../ui/share/Shares';
import { useSendCommand } from '../../../ui/useSendCommand';
import { PartyHead } from '../shared/PartyHead';
import styles from './MySettingPage.module.css';
import { SoundSwitch } from './SoundSwitch';

/** Both placeholders in the sharing text are replaced by the user's chat account. */
const shareCard = () => {
  const { chatConfig, chatUserInfo } = store.getState();
  const chatAccount = chatUserInfo?.chatAccount;
  openShares({
    text: fillPlaceholders(chatConfig?.copyText ?? '', { chatId: chatAccount, chatAccount }),
    url: chatConfig?.shareUrl ?? '',
  });
};

/** The user's chat profile, its sounds, and the card for sharing it. */
export const MySettingPage = () => {
  const profile = useAppState((state) => state.chatUserInfo);
  const send = useSendCommand();
  if (!profile) return null;
  return (
    <PullToRefresh isRefreshing={false} onRefresh={() => send('getChatUserInfo')}>
      <button
        className={styles.card}
        onClick={() => RouteHelper.pushWidget('SetChatUserInfo')}
        type="button"
      >
        <PartyHead
          avatar={profile.avatar}
          name={profile.nickName}
          note={`汀语账号：${profile.chatAccount}`}
        />
        查看详情
        <Icon path={iconForward} size={54} />
      </button>
      <LineSection>
        <LineActionBar rightButton={<SoundSwitch profile={profile} />} text="消息通知" />
        <LineActionBar onClicked={shareCard} text="点击分享" />
      </LineSection>
    </PullToRefresh>
  );
};
