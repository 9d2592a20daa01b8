import type { ReactNode } from 'react';
import { Icon, type IconPath } from '../Icon';
import { iconForward } from '../icons/common';
import styles from './Lines.module.css';

interface Props {
  readonly icon: IconPath;
  readonly text: string;
  readonly onClicked?: () => void;
  /** A short text or number that asks for attention. */
  readonly dot?: string | undefined;
  /** A switch at the right end, in place of the arrow. */
  readonly rightButton?: ReactNode;
}

/** A row of a menu. */
export const LineActionBar = ({ icon, text, onClicked, dot, rightButton }: Props) => (
  <div className={styles.action}>
    <button type="button" className={styles.press} onClick={onClicked}>
      <span className={styles.icon}>
        <Icon path={icon} size={60} />
      </span>
      <span className={styles.text}>{text}</span>
      {dot !== undefined && <span className={styles.dot}>{dot}</span>}
      {rightButton === undefined && <Icon path={iconForward} size={54} />}
    </button>
    {rightButton}
  </div>
);
