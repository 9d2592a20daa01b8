import type { ReactNode } from 'react';
import { ChatAvatar } from '../../../ui/chat/ChatAvatar';
import styles from './PartyHead.module.css';

interface Props {
  readonly avatar: string | undefined;
  readonly name: ReactNode;
  /** The account or id that others search for. */
  readonly note: string;
}

/** The person or group at the top of a page. */
export const PartyHead = ({ avatar, name, note }: Props) => (
  <span className={styles.head}>
    <ChatAvatar name={avatar} size={180} />
    <span className={styles.texts}>
      <span className={styles.name}>{name}</span>
      <span className={styles.note}>{note}</span>
    </span>
  </span>
);
