import type { ChatMessage } from '../../../domain/chat/ChatMessage';
import { DateUtil } from '../../../domain/time/DateUtil';
import { ChatAvatar } from '../../../ui/chat/ChatAvatar';
import { Icon } from '../../../ui/Icon';
import { iconCheckCircle } from '../../../ui/icons/common';
import { VipIcon } from '../../../ui/VipIcon';
import type { Sender } from './describeSender';
import styles from './MessageRow.module.css';
import { ShowMessageContent } from './ShowMessageContent';

interface Props {
  readonly message: ChatMessage;
  readonly sender: Sender;
  readonly isOwn: boolean;
  /** Whether the message mentions the reader or everybody. */
  readonly isMention: boolean;
  /** The start of today. */
  readonly today: number;
  readonly endedPackets: readonly string[];
}

/** A message with its sender's picture, on the right for the user's own messages. */
export const MessageRow = ({ message, sender, isOwn, isMention, today, endedPackets }: Props) => {
  const { avatar, name, vipLevelNum, role } = sender;
  const { messageType, timeline, isSendOk } = message;
  const ground = (isOwn && styles.own) || (isMention && styles.mention) || '';
  return (
    <div className={isOwn ? `${styles.row} ${styles.right}` : styles.row}>
      <ChatAvatar name={avatar} size={135} />
      <div className={styles.column}>
        {!isOwn && name !== undefined && (
          <p className={role ? `${styles.name} ${styles.staff}` : styles.name}>
            <VipIcon label="VIP" level={vipLevelNum} />
            <bdi>{name}</bdi>
            {role}
          </p>
        )}
        <div className={messageType === 'text' ? `${styles.bubble} ${ground}` : styles.bare}>
          <ShowMessageContent endedPackets={endedPackets} message={message} sender={sender} />
        </div>
        <p className={styles.time}>
          {DateUtil.buildTimeline(timeline, new Date(today))}
          {isOwn && (
            <span
              aria-label={isSendOk ? '已发送' : '未确认送达'}
              className={isSendOk ? styles.sent : undefined}
              role="img"
            >
              <Icon path={iconCheckCircle} size={36} />
            </span>
          )}
        </p>
      </div>
    </div>
  );
};
