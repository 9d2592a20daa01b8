import type { ReactNode } from 'react';
import { Icon, type IconPath } from '../Icon';
import { iconForward } from '../icons/common';
import { CopyLink } from './CopyLink';
import styles from './LineActionBar.module.css';

interface Props {
  readonly icon?: IconPath | undefined;
  readonly text: string;
  /** The present setting, a text or a picture. */
  readonly value?: ReactNode;
  /** The text that "复制" copies. Without it there is no such link. */
  readonly copyText?: string | undefined;
  /** A short text or number in a red badge. */
  readonly dot?: string | undefined;
  /** A switch. Tapping anywhere in the row toggles it. */
  readonly rightButton?: ReactNode;
  /** Makes the row a button with an arrow. */
  readonly onClicked?: (() => void) | undefined;
}

/** A row of a menu or of settings. */
export const LineActionBar = ({
  icon,
  text,
  value,
  copyText,
  dot,
  rightButton,
  onClicked,
}: Props) => {
  const content = (
    <>
      {icon && (
        <span className={styles.icon}>
          <Icon path={icon} size={60} />
        </span>
      )}
      <span className={styles.text}>{text}</span>
      {value !== undefined && <span className={styles.value}>{value}</span>}
      {copyText !== undefined && <CopyLink text={copyText} />}
      {dot !== undefined && <span className={styles.dot}>{dot}</span>}
      {rightButton}
      {onClicked && <Icon path={iconForward} size={54} />}
    </>
  );
  const look = {
    className: styles.row,
    'data-icon': Boolean(icon),
    'data-value': value !== undefined,
    'data-copies': copyText !== undefined,
    'data-still': !onClicked && !rightButton && copyText === undefined,
  };
  if (onClicked)
    return (
      <button {...look} onClick={onClicked} type="button">
        {content}
      </button>
    );
  return rightButton ? (
    // biome-ignore lint/a11y/noLabelWithoutControl: the switch is inside.
    <label {...look}>{content}</label>
  ) : (
    <div {...look}>{content}</div>
  );
};
