import type { ReactNode } from 'react';
import { ErrorPage } from '../ui/page/ErrorPage';
import { Page } from '../ui/page/Page';

interface Props {
  readonly onRetry: () => void;
  /** What the title bar has at its left in place of the arrow. */
  readonly left?: ReactNode;
}

/** Stands in place of a page that can't be fetched or drawn. */
export const PageFailure = ({ onRetry, ...titleBar }: Props) => (
  <Page title="系统提示" {...titleBar}>
    <ErrorPage text="加载失败，请重试" buttonText="刷新" callBack={onRetry} />
  </Page>
);
