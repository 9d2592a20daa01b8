import type { ComponentProps, ReactNode } from 'react';
import styles from './Page.module.css';
import { TitleBar } from './TitleBar';

interface Props extends ComponentProps<typeof TitleBar> {
  readonly children: ReactNode;
  /** A bar that stays at the lower edge. */
  readonly footer?: ReactNode;
}

/** The frame of a page: its title bar, the part that scrolls, and room for the edges of the screen. */
export const Page = ({ children, footer, ...titleBar }: Props) => (
  <div className={styles.page}>
    <TitleBar {...titleBar} />
    <main className={styles.body}>{children}</main>
    {footer && <footer className={styles.footer}>{footer}</footer>}
  </div>
);
