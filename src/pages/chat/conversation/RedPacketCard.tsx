import { serverNow } from '../../../device/serverClock';
import type { RedPacketInfo } from '../../../domain/chat/RedPacketInfo';
import { eventBus } from '../../../store/eventBus';
import { ShowRedPacketModalEvent } from '../../../store/events/ChatEvents';
import { Icon } from '../../../ui/Icon';
import { iconBull, iconBullTaken, iconMine, iconMineTaken } from '../../../ui/icons/chat';
import { useLocalTime } from '../../../ui/useLocalTime';
import { describePacket } from './describePacket';
import type { Sender } from './describeSender';
import styles from './MoneyCard.module.css';

const badges = new Map([
  [20, { open: iconBull, taken: iconBullTaken }],
  [30, { open: iconMine, taken: iconMineTaken }],
]);

interface Props {
  /** The id of the message that carries the packet. */
  readonly uuid: string;
  readonly packet: RedPacketInfo;
  readonly sender: Sender;
  /** Whether a later message says that the packet is used up. */
  readonly hasEnded: boolean;
}

export const RedPacketCard = ({ uuid, packet, sender, hasEnded }: Props) => {
  const now = serverNow(useLocalTime());
  const { isFinished, state, leftTime } = describePacket(packet, now, hasEnded);
  const badge = badges.get(packet.packetType?.code ?? 0)?.[packet.isReceived ? 'taken' : 'open'];
  const open = () =>
    eventBus.post(
      new ShowRedPacketModalEvent(packet, sender.avatar ?? '', sender.name ?? '', uuid, isFinished),
    );
  return (
    <button className={styles.card} onClick={open} type="button">
      <span className={isFinished ? `${styles.head} ${styles.finished}` : styles.head}>
        <svg aria-hidden="true" className={styles.packet} viewBox="0 0 40 48">
          {isFinished ? (
            <>
              <path d="M0 14 20 0l20 14v30a4 4 0 0 1-4 4H4a4 4 0 0 1-4-4z" />
              <path d="M0 14h40c-12 9-28 9-40 0z" />
            </>
          ) : (
            <>
              <path d="M4 0h32a4 4 0 0 1 4 4v40a4 4 0 0 1-4 4H4a4 4 0 0 1-4-4V4a4 4 0 0 1 4-4z" />
              <path d="M0 4a4 4 0 0 1 4-4h32a4 4 0 0 1 4 4v10c-12 9-28 9-40 0z" />
              <circle cx="20" cy="21" r="6.5" />
            </>
          )}
        </svg>
        <span className={styles.texts}>
          <b>{packet.remark}</b>
          <span className={styles.state}>
            {state}
            {badge && <Icon path={badge} size={66} />}
          </span>
        </span>
      </span>
      <span className={styles.foot}>
        <span>{packet.packetType?.descrip}</span>
        <span>{leftTime}</span>
      </span>
    </button>
  );
};
