import { serverNow } from '../../../device/serverClock';
import { DateUtil } from '../../../domain/time/DateUtil';
import { useAppState } from '../../../store/useAppState';
import { Button } from '../../../ui/Button';
import { LoadingPage } from '../../../ui/page/LoadingPage';
import { Page } from '../../../ui/page/Page';
import logo from '../../../ui/pictures/logo.svg';
import { useLocalTime } from '../../../ui/useLocalTime';
import styles from './EditChatAccountRemind.module.css';
import { editProfile } from './editProfile';

const MONTH = 30 * 86_400_000;

/** Explains how rarely the chat account can be changed, before the user changes it. */
export const EditChatAccountRemind = () => {
  const profile = useAppState((state) => state.chatUserInfo);
  const now = serverNow(useLocalTime());
  if (!profile)
    return (
      <Page>
        <LoadingPage />
      </Page>
    );
  const { chatAccount, chatAccountUpdateTime: changed } = profile;
  return (
    <Page>
      <div className={styles.content}>
        <img alt="" src={logo} />
        <b>汀语账号：{chatAccount}</b>
        <p>汀语账号是汀语的唯一凭证，30天内只能修改一次。</p>
        <p>
          上次修改时间：
          {changed === undefined ? '从未修改' : DateUtil.formatDateTimeFromMilliseconds(changed)}
        </p>
        <Button
          disabled={changed !== undefined && changed >= now - MONTH}
          isBig
          onClick={() => editProfile('chatAccount', chatAccount, { replaceCurrent: true })}
        >
          修改汀语账号
        </Button>
      </div>
    </Page>
  );
};
