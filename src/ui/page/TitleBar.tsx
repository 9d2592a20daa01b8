import type { ComponentProps, ReactNode } from 'react';
import { goBack } from '../../navigation/layers';
import { Icon, type IconPath } from '../Icon';
import { iconBack } from '../icons/common';
import styles from './TitleBar.module.css';

interface ButtonProps extends ComponentProps<'button'> {
  readonly icon: IconPath;
  /** What the icon stands for, for those who can't see it. */
  readonly label: string;
}

export const TitleIcon = ({ icon, label, ...rest }: ButtonProps) => (
  <button type="button" {...rest} aria-label={label}>
    <Icon path={icon} />
  </button>
);

interface Props {
  readonly title: ReactNode;
  /** Buttons at the two ends: `TitleIcon`, or a plain button with a text. The arrow that goes back stands left. */
  readonly left?: ReactNode;
  readonly right?: ReactNode;
}

export const TitleBar = ({
  title,
  left = <TitleIcon icon={iconBack} label="返回" onClick={goBack} />,
  right,
}: Props) => (
  <header className={styles.bar}>
    <div className={styles.side}>{left}</div>
    <h1 className={styles.title}>{title}</h1>
    <div className={styles.side}>{right}</div>
  </header>
);
