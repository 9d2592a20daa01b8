import type { ReactNode } from 'react';
import styles from './Badge.module.css';

interface Props {
  /** What waits there; nothing is shown for 0. */
  readonly count: number | undefined;
  /** The icon or picture at whose corner the figure stands. */
  readonly children: ReactNode;
}

export const Badge = ({ count = 0, children }: Props) => (
  <span className={styles.place}>
    {children}
    {count > 0 && <span className={styles.badge}>{count > 99 ? '...' : count}</span>}
  </span>
);
