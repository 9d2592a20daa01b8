import { ErrorPage } from '../ui/page/ErrorPage';
import { Page } from '../ui/page/Page';

const text = '此功能正在建设中';

/** Says that an area of the client doesn't stand yet. */
export const UnbuiltPage = () => (
  <Page>
    <ErrorPage text={text} />
  </Page>
);

/** The same within a tab, where there is nothing to go back to. */
export const UnbuiltTab = () => (
  <Page left={null}>
    <ErrorPage text={text} />
  </Page>
);
