import { Suspense, use } from 'react';
import type { PageArgs, PageName } from '../navigation/Pages';
import { LoadingPage } from '../ui/page/LoadingPage';
import { Page } from '../ui/page/Page';
import { PageBoundary } from './PageBoundary';
import { forgetFailure, loadPage } from './pageLoader';

interface Props<N extends PageName> {
  readonly name: N;
  readonly args: PageArgs<N>;
  /** The page stands in a tab, where there is nothing to go back to. */
  readonly isTab?: boolean;
}

const Loaded = ({ name, args }: Pick<Props<PageName>, 'name' | 'args'>) => {
  const Content = use(loadPage(name));
  return <Content {...args} />;
};

/** A page by its name, fetched when it is first shown. */
export const PageContent = <N extends PageName>({ name, args, isTab = false }: Props<N>) => {
  const titleBar = isTab ? { left: null } : {};
  return (
    <PageBoundary {...titleBar} onFail={() => forgetFailure(name)}>
      <Suspense
        fallback={
          <Page title="" {...titleBar}>
            <LoadingPage />
          </Page>
        }
      >
        <Loaded name={name} args={args} />
      </Suspense>
    </PageBoundary>
  );
};
