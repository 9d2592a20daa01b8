/*
 * Lists the card games with opening hours and shows whether each is open, with a countdown to the
 * next change. One request brings the hours of all games; the page picks those of each game by
 * `gameType` and repeats the request every minute. Download progress takes another path: each game
 * reads its own percentage from the store, so progress in one game doesn't render the others. The
 * clock is read further down still, in `OpeningState`.
 */
import { useEffect, useEffectEvent } from 'react';
import { serverNow } from '../../../device/serverClock';
import type { GameOpenTime } from '../../../domain/games/ChessGameLaunch';
import { findOpening } from '../../../domain/games/findOpening';
import { ChessGameData } from '../../../domain/providers/ChessGameData';
import { DateUtil } from '../../../domain/time/DateUtil';
import { ThirdGameChessGameApi } from '../../../server/apis/ThirdGameChessGameApi';
import { useAppState } from '../../../store/useAppState';
import { Icon } from '../../../ui/Icon';
import { iconDownload, iconPause, iconPlay } from '../../../ui/icons/common';
import { iconCards } from '../../../ui/icons/main';
import { Failure } from '../../../ui/page/Failure';
import { Page } from '../../../ui/page/Page';
import { useLoad } from '../../../ui/useLoad';
import { useLocalTime } from '../../../ui/useLocalTime';
import { useRenewal } from '../../../ui/useRenewal';
import { tapCardGame } from '../shared/tapCardGame';
import styles from './ArenaHub.module.css';
import { useCardGames } from './useCardGames';

/**
 * Computed once when the module loads, in the order of the map, so the games keep their places
 * whatever the server sends.
 */
const games = [...ChessGameData.gameInfoMap.values()].filter((game) => game.hasOpeningHours);

interface GameProps {
  readonly name: string;
  readonly gameType: number;
  readonly times: GameOpenTime | undefined;
  /** Whether the times couldn't be loaded. */
  readonly hasFailed: boolean;
}

/** The only part of a game that renders every second. */
const OpeningState = ({ times, hasFailed }: Pick<GameProps, 'times' | 'hasFailed'>) => {
  // The local time makes this render again, but the hours are compared with the server's time, so
  // a wrong device clock doesn't open or close a game.
  const opening = findOpening(times, serverNow(useLocalTime()));
  // Without an opening, the pause icon is shown and `left` stays undefined, which hides the
  // countdown.
  const { isOpen = false, left } = opening ?? {};
  const text = isOpen ? '游戏开放中' : '游戏暂未开放';
  return (
    <>
      <Icon path={isOpen ? iconPlay : iconPause} size={48} />
      <span data-open={isOpen}>{opening ? text : hasFailed ? '加载失败' : '载入游戏中'}</span>
      {left !== undefined && (
        <span className={styles.left}>
          {isOpen ? '截止' : '开放'}倒计时：
          <time data-open={isOpen}>{DateUtil.getLeftSecondString(left)}</time>
        </span>
      )}
    </>
  );
};

const ArenaGame = ({ name, gameType, ...opening }: GameProps) => {
  // A game without an entry counts as 100, which shows no sign of a download. A negative value
  // shows the download icon, and 0 to 99 the progress: 40 gives "正在下载...40%".
  const percent = useAppState((state) => state.chessGameDownloadPercent[gameType]) ?? 100;
  return (
    <button className={styles.game} onClick={() => tapCardGame(gameType, true)} type="button">
      <span className={styles.picture}>
        {name}
        {percent < 0 && <Icon path={iconDownload} size={96} />}
        <Icon path={iconCards} size={270} />
      </span>
      <span className={styles.state}>
        <OpeningState {...opening} />
        {percent >= 0 && percent < 100 && (
          <span className={styles.download}>正在下载...{percent}%</span>
        )}
      </span>
    </button>
  );
};

/** Shows the card games with opening hours. */
export const ArenaHub = () => {
  const { value, error, reload } = useLoad(ThirdGameChessGameApi.roomOpenTimeListServer);
  // A later failure mustn't move the games away from the finger.
  const hasFailed = !value && error !== undefined;
  useCardGames();
  // The timer below is set only once. The effect event lets it call the `renew` of the latest
  // render instead of keeping the first one.
  const renew = useEffectEvent(useRenewal(reload));
  useEffect(() => {
    // After a game has closed, the server names its next opening hours.
    const timer = setInterval(() => renew(), 60_000);
    // Without this, the requests would go on after the page has closed.
    return () => clearInterval(timer);
  }, []);
  // If the server lists a game more than once, its last entry counts.
  return (
    <Page>
      {hasFailed && <Failure error={error} isLine onRetry={reload} />}
      {/* In their own element, since a game's colour follows its position. */}
      <div>
        {games.map((game) => (
          <ArenaGame
            key={game.gameType}
            {...game}
            hasFailed={hasFailed}
            times={value?.filter(({ gameType }) => gameType === game.gameType).at(-1)}
          />
        ))}
      </div>
    </Page>
  );
};
