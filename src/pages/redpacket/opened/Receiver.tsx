import type { RedPacketReceiveLog } from '../../../domain/chat/RedPacketReceiveLog';
import { shortenName } from '../../../domain/chat/shortenName';
import { ChatAvatar } from '../../../ui/chat/ChatAvatar';
import styles from './Opened.module.css';

interface Props {
  readonly share: RedPacketReceiveLog;
  readonly isLuckiest: boolean;
}

/** A member who took a share, with the server's remarks. */
export const Receiver = ({ share, isLuckiest }: Props) => {
  const { avatar, nickName, senderString, cattleString, hitThunderString } = share;
  return (
    <li className={styles.receiver}>
      <ChatAvatar name={avatar} size={105} />
      <div className={styles.name}>
        <bdi>{shortenName(nickName)}</bdi>
        {[senderString, cattleString, hitThunderString].map(
          (mark) =>
            mark && (
              <span className={styles.mark} key={mark}>
                {mark}
              </span>
            ),
        )}
        <time>{share.receiveTime}</time>
      </div>
      <p className={styles.share}>
        {isLuckiest && <small>手气最佳</small>}
        {share.receiveMoney}元
      </p>
    </li>
  );
};
