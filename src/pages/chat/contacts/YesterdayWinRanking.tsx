import { Page } from '../../../ui/page/Page';
import { YesterdayWinRankingBody } from './YesterdayWinRankingBody';

/** Yesterday's winners as a page of their own. */
export const YesterdayWinRanking = () => (
  <Page>
    <YesterdayWinRankingBody />
  </Page>
);
