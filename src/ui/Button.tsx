import type { ComponentProps } from 'react';
import styles from './Button.module.css';

interface Props extends ComponentProps<'button'> {
  /**
   * Use one `main` button per view, with `second` and `third` below it. `final` is for actions that can't be undone.
   */
  readonly look?: 'main' | 'second' | 'third' | 'outlined' | 'quiet' | 'final';
  readonly isBig?: boolean;
  /** Blocks the button while its action runs, without changing its look. */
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
    aria-busy={isBusy}
    {...rest}
    // A `disabled` button would lose the focus.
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
