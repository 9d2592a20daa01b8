import { ErrorPage } from '../ui/page/ErrorPage';
import { Page } from '../ui/page/Page';

/** Says that an area of the client doesn't stand yet. */
export const UnbuiltPage = () => (
  <Page>
    <ErrorPage text="此功能正在建设中" />
  </Page>
);
