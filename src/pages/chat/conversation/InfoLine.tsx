import { shorten } from '../../../domain/text/shorten';
import { DateUtil } from '../../../domain/time/DateUtil';
import { Icon } from '../../../ui/Icon';
import { iconRedPacket } from '../../../ui/icons/chat';
import styles from './InfoLine.module.css';

const MOST_SHOWN = 500;

interface Props {
  readonly text: string;
  readonly timeline?: number;
  readonly today: number;
}

/** A system note between the messages. */
export const InfoLine = ({ text, timeline, today }: Props) => (
  <p className={styles.line}>
    <bdi>{shorten(text, MOST_SHOWN)}</bdi>
    {timeline !== undefined && ` ${DateUtil.buildTimeline(timeline, new Date(today))}`}
  </p>
);

/** The receipt of a red packet. */
export const ReceiptLine = ({ text }: Pick<Props, 'text'>) => (
  <p className={`${styles.line} ${styles.receipt}`}>
    <Icon path={iconRedPacket} size={48} />
    <bdi>{shorten(text, MOST_SHOWN)}</bdi>
  </p>
);
