import { type ComponentProps, type ReactNode, useContext } from 'react';
import { goBack } from '../../navigation/layers';
import { Icon, type IconPath } from '../Icon';
import { iconBack } from '../icons/common';
import { MainTabContext } from './MainTabContext';
import styles from './TitleBar.module.css';

interface ButtonProps extends ComponentProps<'button'> {
  readonly icon: IconPath;
  /** The name of the icon for screen readers. */
  readonly label: string;
}

export const TitleIcon = ({ icon, label, ...rest }: ButtonProps) => (
  <button type="button" {...rest} aria-label={label}>
    <Icon path={icon} />
  </button>
);

interface Props {
  readonly title: ReactNode;
  /** Buttons at the ends: `TitleIcon`, or a button with a text. At the left, by default, a back arrow. */
  readonly left?: ReactNode;
  readonly right?: ReactNode;
}

export const TitleBar = ({ title, left, right }: Props) => {
  const isInTab = useContext(MainTabContext);
  const arrow = !isInTab && <TitleIcon icon={iconBack} label="返回" onClick={goBack} />;
  return (
    <header className={styles.bar}>
      <div className={styles.side}>{left === undefined ? arrow : left}</div>
      <h1 className={styles.title}>{title}</h1>
      <div className={styles.side}>{right}</div>
    </header>
  );
};
