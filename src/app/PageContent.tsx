import { Suspense, use } from 'react';
import type { PageArgs, PageName } from '../navigation/Pages';
import { LoadingSpinKitWaveWidget } from '../ui/LoadingSpinKitWaveWidget';
import { PageBoundary } from './PageBoundary';
import { loadPage } from './pageLoader';

interface Props<N extends PageName> {
  readonly name: N;
  readonly args: PageArgs<N>;
}

const Loaded = ({ name, args }: Props<PageName>) => {
  const Content = use(loadPage(name));
  return <Content {...args} />;
};

/** A page by its name, fetched when it is first shown. */
export const PageContent = <N extends PageName>(props: Props<N>) => (
  <PageBoundary>
    <Suspense fallback={<LoadingSpinKitWaveWidget />}>
      <Loaded {...props} />
    </Suspense>
  </PageBoundary>
);
