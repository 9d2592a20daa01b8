import type { ReactNode } from 'react';
import styles from './Badge.module.css';

interface Props {
  /** What waits there; nothing is shown for 0. */
  readonly count: number | undefined;
  /** On a picture the figure stands in full, with a ring that sets it apart. */
  readonly isOnPicture?: boolean;
  /** The icon or picture at whose corner the figure stands. */
  readonly children: ReactNode;
}

export const Badge = ({ count = 0, isOnPicture = false, children }: Props) => (
  <span className={isOnPicture ? `${styles.place} ${styles.onPicture}` : styles.place}>
    {children}
    {count > 0 && (
      <span className={styles.badge}>{count > 99 && !isOnPicture ? '...' : count}</span>
    )}
  </span>
);
