import { useAppState } from '../../../store/useAppState';
import { CopyLink } from '../../../ui/rows/CopyLink';
import { editProfile } from './editProfile';
import styles from './OwnProfileBar.module.css';

/** Shortens a long name to its beginning and end. */
const shorten = (name: string) => {
  const signs = [...name];
  return name.length > 6 ? `${signs.slice(0, 2).join('')}...${signs.slice(-2).join('')}` : name;
};

/** The user's nickname, which can be edited, and the chat account that others search for. */
export const OwnProfileBar = () => {
  const { nickName = '', chatAccount = '' } = useAppState((state) => state.chatUserInfo) ?? {};
  return (
    <div className={styles.bar}>
      <button onClick={() => editProfile('nickName', nickName)} type="button">
        您的昵称：{shorten(nickName)}
      </button>
      <span>汀语账号：{chatAccount}</span>
      <CopyLink text={chatAccount} />
    </div>
  );
};
