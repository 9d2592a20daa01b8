import type { ReactNode } from 'react';
import styles from './DrawerFrame.module.css';

interface Props {
  /** The red head of the drawer. */
  readonly head: ReactNode;
  readonly children: ReactNode;
}

/** The head and the scrolling content of a drawer, for a dialog with the frame `drawer`. */
export const DrawerFrame = ({ head, children }: Props) => (
  <>
    <header className={styles.head}>{head}</header>
    <div className={styles.body}>{children}</div>
  </>
);
