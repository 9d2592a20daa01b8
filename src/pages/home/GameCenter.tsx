/*
 * Builds the hall's tabs once per mount from the store: the platform's default tab decides their
 * order, and `gameCenterTabInitialIndex` can name another one to open. After that the selection is
 * the component's own.
 */
import { useState } from 'react';
import { store } from '../../store/store';
import { Tabs } from '../../ui/list/Tabs';
import { Page } from '../../ui/page/Page';
import { GameLobby } from '../providers/shared/GameLobby';
import { putDefaultFirst } from './putDefaultFirst';
import { TabLottery } from './TabLottery';

/**
 * The order matters: `gameCenterTabInitialIndex` counts in this list, so moving an entry changes
 * which tab other pages open.
 */
const contents = [
  { value: 'lottery', label: '数字游戏', content: <TabLottery />, isKept: true },
  { value: 'chess', label: '棋牌汇', content: <GameLobby kind="chess" place="hall" /> },
  { value: 'video', label: '视讯直播', content: <GameLobby kind="video" place="hall" /> },
  { value: 'electronic', label: '电子', content: <GameLobby kind="electronic" place="hall" /> },
  { value: 'sports', label: '体育', content: <GameLobby kind="sports" place="hall" /> },
];

/** Returns the tabs in the platform's order, and the one to open. */
const chooseTabs = () => {
  const { homeState, gameCenterTabInitialIndex } = store.getState();
  const tabs = putDefaultFirst(contents, homeState.defaultTab);
  // The index refers to `contents`, not to the reordered `tabs`: 0 opens `lottery` even if `chess`
  // stands first. An index outside the list, such as -1, opens the first tab shown.
  const wanted = contents[gameCenterTabInitialIndex] ?? tabs[0];
  return { tabs, first: wanted?.value };
};

/** The game hall: all lotteries, and the lobbies of other games. */
export const GameCenter = () => {
  const [{ tabs, first }] = useState(chooseTabs);
  const [selected, setSelected] = useState(first);
  return (
    <Page>
      <Tabs onSelect={setSelected} selected={selected} tabs={tabs} />
    </Page>
  );
};
