import type { ReactNode } from 'react';
import styles from './Badge.module.css';

interface Props {
  /** The number to show. 0 shows nothing. */
  readonly count: number | undefined;
  /** Adds a ring, so that the number stands out from a picture. */
  readonly isOnPicture?: boolean;
  /** The icon or picture with the number at its corner. */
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
