import { useState } from 'react';
import { store } from '../../store/store';
import { Tabs } from '../../ui/list/Tabs';
import { ErrorPage } from '../../ui/page/ErrorPage';
import { Page } from '../../ui/page/Page';
import { putDefaultFirst } from './putDefaultFirst';
import { TabLottery } from './TabLottery';

const unbuilt = <ErrorPage text="此功能正在建设中" />;

const contents = [
  { index: 0, label: '数字游戏', content: <TabLottery /> },
  { index: 1, label: '棋牌汇', content: unbuilt },
  { index: 2, label: '视讯直播', content: unbuilt },
  { index: 3, label: '电子', content: unbuilt },
  { index: 4, label: '体育', content: unbuilt },
];

/** The contents in the platform's order, and the place of the one that this visit was to open. */
const chooseTabs = () => {
  const { homeState, gameCenterTabInitialIndex } = store.getState();
  const tabs = putDefaultFirst(contents, homeState.defaultTab);
  const wanted = tabs.findIndex(({ index }) => index === gameCenterTabInitialIndex.gameCenterTab1);
  return { tabs, initial: Math.max(wanted, 0) };
};

/** The game hall: the lotteries and the lobbies of the other games. */
export const GameCenter = () => {
  const [{ tabs, initial }] = useState(chooseTabs);
  return (
    <Page left={null} title="游戏大厅">
      <Tabs initial={initial} keeps="state" tabs={tabs} />
    </Page>
  );
};
