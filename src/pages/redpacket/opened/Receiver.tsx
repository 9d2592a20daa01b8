/*
 * Draws one row of the result list from a share: picture, shortened name, marks, time and amount.
 * The name stands in a bdi element, so right-to-left names don't reorder the text around them.
 */
import type { RedPacketReceiveLog } from '../../../domain/chat/RedPacketReceiveLog';
import { shortenName } from '../../../domain/chat/shortenName';
import { ChatAvatar } from '../../../ui/chat/ChatAvatar';
import { ShareMarks } from '../shared/ShareMarks';
import styles from './Opened.module.css';

interface Props {
  readonly share: RedPacketReceiveLog;
  /**
   * Decided by the parent, which compares the share's id with receivedMaxId.
   */
  readonly isLuckiest: boolean;
}

/** A member who took a share, with the server's remarks. */
export const Receiver = ({ share, isLuckiest }: Props) => (
  <li className={styles.receiver}>
    <ChatAvatar name={share.avatar} size={105} />
    <div className={styles.name}>
      <bdi>{shortenName(share.nickName)}</bdi>
      <ShareMarks share={share} />
      <time>{share.receiveTime}</time>
    </div>
    <p className={styles.share}>
      {isLuckiest && <small>手气最佳</small>}
      {share.receiveMoney}元
    </p>
  </li>
);
