import { Page } from '../../../ui/page/Page';
import { YesterdayWinRankingBody } from './YesterdayWinRankingBody';

/** Yesterday's winners on a separate page. */
export const YesterdayWinRanking = () => (
  <Page>
    <YesterdayWinRankingBody />
  </Page>
);
