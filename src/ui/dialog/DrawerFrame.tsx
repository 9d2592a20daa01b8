import type { ReactNode } from 'react';
import styles from './DrawerFrame.module.css';

interface Props {
  /** What the drawer is about, on red. */
  readonly head: ReactNode;
  readonly children: ReactNode;
}

/** What every drawer looks like: its head, and the part that scrolls. It stands in a dialog with the frame `drawer`. */
export const DrawerFrame = ({ head, children }: Props) => (
  <>
    <header className={styles.head}>{head}</header>
    <div className={styles.body}>{children}</div>
  </>
);
