import { ErrorPage } from '../ui/page/ErrorPage';
import { Page } from '../ui/page/Page';

/** Replaces a page that failed to load or to render. */
export const PageFailure = ({ onRetry }: { readonly onRetry: () => void }) => (
  <Page title="系统提示">
    <ErrorPage text="加载失败，请重试" buttonText="刷新" callBack={onRetry} />
  </Page>
);
