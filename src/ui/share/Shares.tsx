import { openMessenger } from '../../device/openMessenger';
import { getSettings } from '../../device/settings';
import { shareNative } from '../../device/shareNative';
import { fillPlaceholders } from '../../domain/text/fillPlaceholders';
import { store } from '../../store/store';
import { copyText } from '../copyText';
import { Modal } from '../dialog/Modal';
import { Icon } from '../Icon';
import styles from './Shares.module.css';
import { type ShareTarget, shareTargets, systemShare } from './shareTargets';

const open = async ({ url, missing }: NonNullable<ShareTarget['messenger']>) => {
  const isOpen = await openMessenger(url).catch(() => false);
  if (!isOpen) Modal.alert(missing);
};

const shareTo = ({ message, messenger }: ShareTarget, text: string) =>
  copyText(text, message, () => {
    if (messenger) Modal.confirm(message, { okCallback: () => void open(messenger) });
    else Modal.alert(message);
  });

/** The system's share sheet reports a cancellation as an error, which isn't shown. */
const shareBySystem = (text: string, url: string) => {
  navigator.clipboard?.writeText(text).catch(() => undefined);
  shareNative(text, url).catch(() => undefined);
};

interface Props {
  /** Can contain {account}, {url} and {agentAccount}. */
  readonly text: string;
  readonly url: string;
}

const Shares = ({ text: template, url }: Props) => {
  const { nickName, agentAccount } = store.getState().authInfo ?? {};
  const text = fillPlaceholders(template, { account: nickName, url, agentAccount });
  const targets = [
    ...shareTargets.map((target) => ({ ...target, share: () => void shareTo(target, text) })),
    ...(getSettings().platform === 'ios'
      ? [{ ...systemShare, share: () => shareBySystem(text, url) }]
      : []),
  ];
  return (
    <>
      <h2 className={styles.title}>分享到...</h2>
      <div className={styles.targets}>
        {targets.map(({ label, icon, share }) => (
          <button key={label} onClick={share} type="button">
            <span className={styles.icon}>
              <Icon path={icon} look="tinted" size={84} />
            </span>
            {label}
          </button>
        ))}
      </div>
    </>
  );
};

/** Opens a sheet of ways to share a text. It stays open until the user closes it. */
export const openShares = (props: Props) =>
  Modal.open(<Shares {...props} />, { frame: 'sheet', label: '分享到...' });
