import { useState } from 'react';
import { HostShell } from '../../device/HostShell';
import { setScreenMode } from '../../device/screenMode';
import { getSettings } from '../../device/settings';
import { usePage, useWhileOpen } from '../../navigation/PageContext';
import type { PageArgs } from '../../navigation/Pages';
import { enterGame } from '../../services/providers/gameWallets';
import { EventData } from '../../store/events/EventData';
import { listenToState } from '../../store/store';
import { useEvent } from '../../store/useEvent';
import { useWebFrame } from '../../ui/web/useWebFrame';
import { WebFrame } from '../../ui/web/WebFrame';
import { GameButton } from './GameButton';
import styles from './ThirdGameWebViewPage.module.css';

/** Android's shell floats a menu of its own over the game, which goes when the phone turns to another application. */
const showHostMenu = () => {
  const show = () => HostShell.tell('toggleFloatMenuWithRefreshExist', 'show');
  const showAgain = () => document.visibilityState === 'visible' && show();
  show();
  document.addEventListener('visibilitychange', showAgain);
  return () => {
    document.removeEventListener('visibilitychange', showAgain);
    HostShell.tell('toggleFloatMenuWithRefreshExist', 'hide');
  };
};

/** iOS turns its screen only when the shell lets it. */
const letHostTurn = () => {
  HostShell.tell('changeScreenOrientation', [0, 0]);
  return () => HostShell.tell('changeScreenOrientation', [0, 1]);
};

/** A game or the lobby of an outside provider, over the whole screen. As long as it is open, the member's money is there. */
export const ThirdGameWebViewPage = ({
  provider,
  source,
  showSystemUiOverlay,
}: PageArgs<'ThirdGameWebViewPage'>) => {
  const { close } = usePage<'ThirdGameWebViewPage'>();
  const frame = useWebFrame(source);
  const [hasBeenShown, setHasBeenShown] = useState(false);
  if (frame.state === 'shown' && !hasBeenShown) setHasBeenShown(true);
  // From then on the game draws its own loading.
  const state = hasBeenShown && frame.state === 'loading' ? 'shown' : frame.state;
  const isAndroid = getSettings().platform === 'android';
  const hasHostMenu = HostShell.isPresent && isAndroid;

  useWhileOpen(() => {
    const leaveGame = enterGame(provider);
    setScreenMode('freely', showSystemUiOverlay || !isAndroid);
    const leaveHost = isAndroid ? showHostMenu() : letHostTurn();
    // A logout, also in another tab, ends the game.
    const stopFollowing = listenToState(
      ({ authInfo }) => authInfo?.sid,
      () => close(),
    );
    return () => {
      stopFollowing();
      leaveGame();
      leaveHost();
      setScreenMode('upright', true);
    };
  });

  useEvent(EventData, ({ key, value }) => {
    if (key !== EventData.EventKey_FloatButtonInMainActivityEvent) return;
    if (Object(value).eventAction === 'exist') close();
    if (Object(value).eventAction === 'refresh') frame.reload();
  });

  return (
    <div className={styles.page}>
      <div className={styles.game}>
        <WebFrame
          frame={{ ...frame, state }}
          title="游戏"
          hearsAnySite
          onMessage={(text) => text === 'backHome' && close()}
        />
      </div>
      {!hasHostMenu && <GameButton onExit={() => close()} onRefresh={frame.reload} />}
    </div>
  );
};
