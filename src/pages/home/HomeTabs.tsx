/*
 * Pairs a tab bar with the panels below it, both driven by one `selected` value. The lottery tab
 * shows the lotteries and winners from the store, the others a `GameLobby` of their kind. The
 * platform's default tab is read as a position in `contents` and decides both the order and the
 * first selection.
 */
import { useState } from 'react';
import type { TabArgs } from '../../navigation/Pages';
import { useAppState } from '../../store/useAppState';
import { iconBalls, iconCards, iconFootball, iconGamepad, iconVideo } from '../../ui/icons/main';
import { TabBar } from '../../ui/list/TabBar';
import { TabPanels } from '../../ui/list/TabPanels';
import { GameLobby } from '../providers/shared/GameLobby';
import { Developing } from './Developing';
import { IndexRankMarqueeWidget } from './IndexRankMarqueeWidget';
import { ListLotteryInfos } from './ListLotteryInfos';
import { putDefaultFirst } from './putDefaultFirst';

/** The kinds of games, the platform's default one first, over the games of the selected kind. */
export const HomeTabs = ({ goMainAppIndex }: TabArgs) => {
  const defaultTab = useAppState((state) => state.homeState.defaultTab);
  const lotteries = useAppState((state) => state.homeState.listHomeLotteryInfo);
  const lottery = (
    <>
      <ListLotteryInfos goMainAppIndex={goMainAppIndex} lotteries={lotteries} />
      <IndexRankMarqueeWidget />
    </>
  );
  // Built on each render, so the lottery panel follows the store. The positions matter, because
  // `defaultTab` counts in this order.
  const contents = [
    { value: 'lottery', label: '数字游戏', icon: iconBalls, content: lottery },
    {
      value: 'chess',
      label: '棋牌',
      icon: iconCards,
      content: <GameLobby kind="chess" place="home" />,
    },
    {
      value: 'video',
      label: '视讯直播',
      icon: iconVideo,
      content: <GameLobby kind="video" place="home" />,
    },
    {
      value: 'electronic',
      label: '电子',
      icon: iconGamepad,
      content: <GameLobby kind="electronic" place="home" />,
    },
    {
      value: 'sports',
      label: '体育',
      icon: iconFootball,
      content: <GameLobby kind="sports" place="home" />,
    },
  ];
  // Fixed at the first render, so that a later change of the default doesn't reorder the tabs
  // under the user's finger. Positions above 4, the last one, fall back to the lotteries: 5
  // becomes 0, while 2 stays and opens `video`.
  const [first] = useState(defaultTab > 4 ? 0 : defaultTab);
  // A position with no entry, such as -1, leaves this undefined, and `Developing` is shown until a
  // tab is selected.
  const [selected, setSelected] = useState(contents[first]?.value);
  const tabs = putDefaultFirst(contents, first);
  return (
    <>
      <TabBar onSelect={setSelected} selected={selected} tabs={tabs} />
      {selected ? <TabPanels selected={selected} tabs={tabs} /> : <Developing />}
    </>
  );
};
