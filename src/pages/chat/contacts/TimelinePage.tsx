import { useState } from 'react';
import { store } from '../../../store/store';
import { Tabs } from '../../../ui/list/Tabs';
import { useWebFrame } from '../../../ui/web/useWebFrame';
import { WebFrame } from '../../../ui/web/WebFrame';
import { LongDragonPage } from '../../streaks/shared/LongDragonPage';
import { YesterdayWinRankingBody } from './YesterdayWinRankingBody';

interface Props {
  readonly title: string;
  readonly address: string;
}

const TimelineWebPage = ({ title, address }: Props) => (
  <WebFrame frame={useWebFrame({ address, isRepeatable: true })} title={title} />
);

/** The streaks, the winners, and the server's own page if it has set one. */
export const TimelinePage = () => {
  // Later changes of the setting show when the page opens again.
  const [config] = useState(() => store.getState().chatConfig);
  const title = config?.timelineTabName;
  const address = config?.timelineUrl;
  const webTab =
    title && address
      ? [
          {
            value: 'web',
            label: title,
            content: <TimelineWebPage address={address} title={title} />,
          },
        ]
      : [];
  return (
    <Tabs
      tabs={[
        { value: 'streaks', label: '长龙统计', content: <LongDragonPage expectCount={3} /> },
        { value: 'winners', label: '盈利排行榜', content: <YesterdayWinRankingBody /> },
        ...webTab,
      ]}
    />
  );
};
