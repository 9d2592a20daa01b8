import { useState } from 'react';
import { HostShell } from '../../device/HostShell';
import { setScreenMode } from '../../device/screenMode';
import { getSettings } from '../../device/settings';
import { usePage, useWhileOpen } from '../../navigation/PageContext';
import type { PageArgs } from '../../navigation/Pages';
import { enterGame } from '../../services/providers/gameWallets';
import { EventData } from '../../store/events/EventData';
import { useEvent } from '../../store/useEvent';
import { useAction } from '../../ui/useAction';
import { useWebFrame } from '../../ui/web/useWebFrame';
import { WebFrame } from '../../ui/web/WebFrame';
import { GameButton } from './GameButton';
import styles from './ThirdGameWebViewPage.module.css';

/** Shows the floating menu of Android's shell. It disappears when the user switches to another application. */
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

/** Lets the own screens of the iOS shell turn as well. */
const letHostRotate = () => {
  HostShell.tell('changeScreenOrientation', [0, 0]);
  return () => HostShell.tell('changeScreenOrientation', [0, 1]);
};

/** A provider's game or lobby, filling the screen. While it is open, the member's money is in its wallet. */
export const ThirdGameWebViewPage = ({
  provider,
  source: firstSource,
  renewSource,
  showSystemUiOverlay,
}: PageArgs<'ThirdGameWebViewPage'>) => {
  const { close } = usePage<'ThirdGameWebViewPage'>();
  const [source, setSource] = useState(firstSource);
  const frame = useWebFrame(source);
  // The running game stays until the new address has arrived.
  const { run: refresh } = useAction(async () => {
    const next = await renewSource();
    return () => {
      setSource(next);
      frame.reload();
    };
  });
  const [hasBeenShown, setHasBeenShown] = useState(false);
  if (frame.state === 'shown' && !hasBeenShown) setHasBeenShown(true);
  // A game that has been shown once has its own loading screen.
  const state = hasBeenShown && frame.state === 'loading' ? 'shown' : frame.state;
  const isAndroid = getSettings().platform === 'android';
  const hasHostMenu = HostShell.isPresent && isAndroid;

  useWhileOpen(() => {
    const leaveGame = enterGame(provider);
    setScreenMode('freely', showSystemUiOverlay || !isAndroid);
    const leaveHost = isAndroid ? showHostMenu() : letHostRotate();
    return () => {
      leaveGame();
      leaveHost();
      setScreenMode('upright', true);
    };
  });

  useEvent(EventData, ({ key, value }) => {
    if (key !== 'floatButtonInMainActivityEvent') return;
    if (Object(value).eventAction === 'exist') close();
    if (Object(value).eventAction === 'refresh') refresh();
  });

  return (
    <div className={styles.page}>
      <div className={styles.game}>
        <WebFrame
          frame={{ ...frame, state, reload: refresh }}
          title="游戏"
          hearsAnySite
          onMessage={(text) => text === 'backHome' && close()}
        />
      </div>
      {!hasHostMenu && <GameButton onExit={() => close()} onRefresh={refresh} />}
    </div>
  );
};
