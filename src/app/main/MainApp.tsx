import { useEffect, useRef, useState } from 'react';
import { useBack } from '../../navigation/PageContext';
import type { PageArgs } from '../../navigation/Pages';
import { RouteHelper } from '../../navigation/RouteHelper';
import { ARENA, CHAT, GAME_HALL, HOME, MY } from '../../navigation/tabs';
import { GameCenterTabInitialIndexAction } from '../../store/slices/gameCenterTabInitialIndex';
import { store } from '../../store/store';
import { useAppState } from '../../store/useAppState';
import { TabPanels } from '../../ui/list/TabPanels';
import { useIsSeen } from '../../ui/page/Kept';
import { MainTabContext } from '../../ui/page/MainTabContext';
import { PageFrameContext } from '../../ui/page/PageFrameContext';
import { TapGuard } from '../../ui/TapGuard';
import { useAfterPaint } from '../../ui/useAfterPaint';
import { useCode } from '../../ui/useCode';
import { leaveOnSecondPress } from '../leaveOnSecondPress';
import { loadPagesAhead } from '../pageLoader';
import { BottomBar } from './BottomBar';
import styles from './MainApp.module.css';
import { MainTab } from './MainTab';
import { chooseFirstTab } from './mainTabs';
import { showFirstNotices } from './showFirstNotices';

const openGameHall = () =>
  store.dispatch(GameCenterTabInitialIndexAction(store.getState().homeState.defaultTab));

const chooseInitialTab = (index: number | undefined) => {
  const tab = chooseFirstTab(store.getState(), index);
  if (tab === GAME_HALL) openGameHall();
  return tab;
};

const fetchMenu = () => import('./FloatingMenu');

/** Loads the menu's code, and retries until it has succeeded. */
const LoadedMenu = () => {
  const { value, error, reload } = useCode(fetchMenu);
  useEffect(() => {
    if (error === undefined) return;
    const timer = setTimeout(reload, 5000);
    return () => clearTimeout(timer);
  }, [error, reload]);
  return value && <value.FloatingMenu />;
};

/** Requesting code takes a slow phone 20 ms, so this waits until the main screen is visible. */
const Later = () => {
  const isScreenSeen = useAfterPaint();
  useEffect(() => {
    if (isScreenSeen) loadPagesAhead('MainApp');
  }, [isScreenSeen]);
  return isScreenSeen && <LoadedMenu />;
};

/** The main screen: five tabs, the bar below them and the floating menu above. */
export const MainApp = ({ index }: PageArgs<'MainApp'>) => {
  const frame = useRef<HTMLDivElement>(null);
  /** The pages in the tabs may go to any tab. The bar checks the login first. */
  const [tab, goMainAppIndex] = useState(() => chooseInitialTab(index));
  const sid = useAppState(({ authInfo }) => authInfo?.sid);
  const tabs = [HOME, GAME_HALL, ARENA, CHAT, MY].map((value) => ({
    value,
    content: <MainTab tab={value} goMainAppIndex={goMainAppIndex} />,
    // The other tabs restart with each visit.
    isKept: value === HOME || value === CHAT,
  }));

  const tapTab = (next: number) => {
    if (next >= CHAT && !store.getState().isLogin) {
      RouteHelper.pushWidget('Login');
      return;
    }
    openGameHall();
    goMainAppIndex(next);
  };

  useBack(leaveOnSecondPress);
  // While another page covers this one, the notices wait.
  const isSeen = useIsSeen();
  useEffect(() => {
    if (!isSeen) return;
    const timer = setTimeout(showFirstNotices, 100);
    return () => clearTimeout(timer);
  }, [isSeen]);

  return (
    <div ref={frame} className={styles.screen}>
      <div className={styles.body}>
        <MainTabContext value>
          {/* Tabs restart with each login and logout. */}
          <TabPanels key={sid} className={styles.tab} selected={tab} tabs={tabs} />
        </MainTabContext>
        <TapGuard key={tab} />
        <PageFrameContext value={frame}>
          <Later />
        </PageFrameContext>
      </div>
      <BottomBar tab={tab} onPress={tapTab} />
    </div>
  );
};
