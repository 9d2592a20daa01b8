import { Activity, useEffect, useState } from 'react';
import { useBack } from '../../navigation/PageContext';
import type { PageArgs } from '../../navigation/Pages';
import { RouteHelper } from '../../navigation/RouteHelper';
import { GameCenterTabInitialIndexAction } from '../../store/slices/gameCenterTabInitialIndex';
import { store } from '../../store/store';
import { leaveOnSecondPress } from '../leaveOnSecondPress';
import { BottomBar } from './BottomBar';
import { FloatingMenu } from './FloatingMenu';
import styles from './MainApp.module.css';
import { MainTab } from './MainTab';
import { CHAT, chooseFirstTab, GAME_HALL } from './mainTabs';
import { showFirstNotices } from './showFirstNotices';

const openGameHall = () =>
  store.dispatch(
    GameCenterTabInitialIndexAction({
      gameCenterTab1: store.getState().homeState.defaultTab,
      gameCenterTab2: 1,
    }),
  );

const chooseInitialTab = (index: number | undefined) => {
  const tab = chooseFirstTab(store.getState(), index);
  if (tab === GAME_HALL) openGameHall();
  return tab;
};

/** The main screen: five tabs, the bar below them and the floating menu above. */
export const MainApp = ({ index }: PageArgs<'MainApp'>) => {
  const [tab, setTab] = useState(() => chooseInitialTab(index));
  const [visited, setVisited] = useState([tab]);

  /** Moves to a tab without further ado; the pages of the tabs do this too. */
  const goMainAppIndex = (next: number) => {
    setTab(next);
    // The game hall starts afresh with each visit, the others stay as they were left.
    setVisited((tabs) => {
      const kept = tabs.filter((left) => left === next || left !== GAME_HALL);
      return kept.includes(next) ? kept : [...kept, next];
    });
  };

  const tapTab = (next: number) => {
    if (next >= CHAT && !store.getState().isLogin) {
      RouteHelper.pushWidget('Login');
      return;
    }
    openGameHall();
    goMainAppIndex(next);
  };

  useBack(leaveOnSecondPress);
  useEffect(() => {
    const timer = setTimeout(showFirstNotices, 100);
    return () => clearTimeout(timer);
  }, []);

  return (
    <div className={styles.screen}>
      <div className={styles.body}>
        {visited.map((number) => (
          <Activity key={number} mode={number === tab ? 'visible' : 'hidden'}>
            <div className={styles.tab}>
              <MainTab tab={number} goMainAppIndex={goMainAppIndex} />
            </div>
          </Activity>
        ))}
        <FloatingMenu />
      </div>
      <BottomBar tab={tab} onTap={tapTab} />
    </div>
  );
};
