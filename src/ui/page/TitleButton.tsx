import type { ReactNode } from 'react';
import { Icon } from '../Icon';
import { iconDown, iconUp } from '../icons/common';
import styles from './TitleButton.module.css';

interface Props {
  /** Whether the menu is open. */
  readonly isOpen: boolean;
  readonly onClick: () => void;
  readonly children: ReactNode;
}

/** A title that opens a menu. */
export const TitleButton = ({ isOpen, onClick, children }: Props) => (
  <button type="button" aria-expanded={isOpen} className={styles.button} onClick={onClick}>
    {children}
    <Icon path={isOpen ? iconUp : iconDown} size={60} />
  </button>
);
