import type { ReactNode } from 'react';
import { Badge } from '../Badge';
import { ChatAvatar } from '../chat/ChatAvatar';
import styles from './PartyRow.module.css';

interface Props {
  readonly avatar: string | undefined;
  readonly name: ReactNode;
  /** Shown below the name. */
  readonly note?: ReactNode;
  /** Shown at the right end. */
  readonly end?: ReactNode;
  /** A badge at the picture. */
  readonly count?: number;
  /** Separates the row from the previous part of the list. */
  readonly isFirst?: boolean;
  /** Makes the row a button. */
  readonly onOpen?: () => void;
}

/** A person or a group in a list. */
export const PartyRow = ({ avatar, name, note, end, count, isFirst, onOpen }: Props) => {
  const content = (
    <>
      <Badge count={count} isOnPicture>
        <ChatAvatar name={avatar} />
      </Badge>
      <span className={styles.texts}>
        <span className={styles.name}>{name}</span>
        {note !== undefined && <span className={styles.note}>{note}</span>}
      </span>
      {end !== undefined && <span className={styles.end}>{end}</span>}
    </>
  );
  const look = isFirst ? `${styles.row} ${styles.first}` : styles.row;
  return onOpen ? (
    <button className={look} onClick={onOpen} type="button">
      {content}
    </button>
  ) : (
    <div className={look}>{content}</div>
  );
};
