import { type ComponentProps, type ReactNode, useContext, useRef } from 'react';
import styles from './Page.module.css';
import { PageFrameContext } from './PageFrameContext';
import { PageTitleContext } from './PageTitleContext';
import { TitleBar } from './TitleBar';

interface Props extends Omit<ComponentProps<typeof TitleBar>, 'title'> {
  /** Replaces the usual title of the page. */
  readonly title?: ReactNode;
  readonly children: ReactNode;
  /** A fixed bar at the lower edge. */
  readonly footer?: ReactNode;
}

/** The frame of a page: the title bar, the scrolling content and the safe area. */
export const Page = ({ children, footer, ...titleBar }: Props) => {
  const usualTitle = useContext(PageTitleContext);
  const frame = useRef<HTMLDivElement>(null);
  return (
    <PageFrameContext value={frame}>
      <div ref={frame} className={styles.page}>
        <TitleBar title={usualTitle} {...titleBar} />
        {/* biome-ignore lint/a11y/noNoninteractiveTabindex: otherwise Safari can't scroll a text by keyboard. */}
        <main tabIndex={0} className={`${styles.body} ${footer ? styles.aboveFooter : ''}`}>
          {children}
        </main>
        {footer && <footer>{footer}</footer>}
      </div>
    </PageFrameContext>
  );
};
