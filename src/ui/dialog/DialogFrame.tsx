import type { ReactNode } from 'react';
import { Icon } from '../Icon';
import { iconClose } from '../icons/common';
import styles from './DialogFrame.module.css';

export interface DialogButton {
  readonly text: string;
  readonly color?: 'red' | 'amber' | 'grey';
  readonly isBusy?: boolean;
  readonly onPress: () => void;
}

interface Props {
  readonly title?: ReactNode;
  readonly hasTitleLine?: boolean;
  /** Adds a cross to the title row. */
  readonly onCross?: (() => void) | undefined;
  readonly children: ReactNode;
  /** From left to right. */
  readonly buttons: readonly DialogButton[];
}

/** The title, body and buttons of a dialog. */
export const DialogFrame = ({ title, hasTitleLine = false, onCross, children, buttons }: Props) => (
  <>
    {title !== undefined && (
      <header className={`${styles.title} ${hasTitleLine ? styles.lined : ''}`}>
        <h2>{title}</h2>
        {onCross && (
          <button type="button" aria-label="关闭" className={styles.cross} onClick={onCross}>
            <Icon path={iconClose} size={66} />
          </button>
        )}
      </header>
    )}
    <div className={styles.body}>{children}</div>
    <footer className={styles.buttons}>
      {buttons.map(({ text, color = 'red', isBusy = false, onPress }, index) => (
        <button
          // biome-ignore lint/suspicious/noArrayIndexKey: the text can change while the button is pressed.
          key={index}
          type="button"
          aria-disabled={isBusy}
          className={styles[color]}
          onClick={() => !isBusy && onPress()}
        >
          {text}
        </button>
      ))}
    </footer>
  </>
);
