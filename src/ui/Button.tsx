import type { ComponentProps } from 'react';
import styles from './Button.module.css';

interface Props extends ComponentProps<'button'> {
  /** One `main` button in a view; `second` and `third` stand under it. `final` ends a page: it can't be undone. */
  readonly look?: 'main' | 'second' | 'third' | 'outlined' | 'quiet' | 'final';
  readonly isBig?: boolean;
  /** What the button started still runs: it keeps its colour and place, and can't be pressed. */
  readonly isBusy?: boolean;
  readonly busyText?: string;
}

export const Button = ({
  look = 'main',
  isBig = false,
  isBusy = false,
  busyText = '请稍后...',
  className = '',
  onClick,
  children,
  ...rest
}: Props) => (
  <button
    type="button"
    {...rest}
    aria-busy={isBusy}
    // Not disabled, which would take the focus away.
    aria-disabled={isBusy}
    className={`${styles.button} ${styles[look]} ${isBig ? styles.big : ''} ${className}`}
    onClick={(event) => {
      if (isBusy) event.preventDefault();
      else onClick?.(event);
    }}
  >
    {isBusy ? busyText : children}
  </button>
);
