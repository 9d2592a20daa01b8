import { CategoryTabs } from '../../ui/lottery/CategoryTabs';
import { Page } from '../../ui/page/Page';
import { DrawCell } from './DrawCell';

/** The draw hall: the last draw of every lottery. */
export const OpenIndex = () => (
  <Page>
    <CategoryTabs>{(lottery) => <DrawCell key={lottery.id} lottery={lottery} />}</CategoryTabs>
  </Page>
);
