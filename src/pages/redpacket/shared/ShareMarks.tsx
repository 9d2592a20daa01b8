import type { RedPacketReceiveLog } from '../../../domain/chat/RedPacketReceiveLog';
import styles from './ShareMarks.module.css';

/** The server's remarks on one share of a red packet. */
export const ShareMarks = ({ share }: { readonly share: RedPacketReceiveLog }) =>
  [share.senderString, share.cattleString, share.hitThunderString].map(
    (mark) =>
      mark && (
        <span className={styles.mark} key={mark}>
          {mark}
        </span>
      ),
  );
