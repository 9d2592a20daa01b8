/*
 * Decides what a tap on a card game does from the game's download percent in the store: explain
 * why it can't start, download it through the host shell, or forward to it. The percent is read
 * afresh at each tap, so what one tap has changed in the store is seen by the next. A negative
 * percent leads to a download, 0 to 99 means one is running, and 100 lets the game start.
 */
import { HostShell } from '../../../device/HostShell';
import { isCheckingCardGames } from '../../../services/hostGames';
import {
  ChessGameDownloadFailedAction,
  ChessGameDownloadPercentAction,
} from '../../../store/slices/chessGameDownloadPercent';
import { store } from '../../../store/store';
import { Modal } from '../../../ui/dialog/Modal';
import { showToast } from '../../../ui/dialog/showToast';
import { ThirdGameUtils } from './ThirdGameUtils';

const lockTime = 2000;
/** The end of each lock, in `performance.now()` time. */
const locks = new Map<unknown, number>();

const download = async (gameType: number) => {
  // Stored before the host is called, so that a tap during the download finds 0 instead of a
  // negative percent and doesn't call the host again.
  store.dispatch(ChessGameDownloadPercentAction({ gameId: gameType, percent: 0 }));
  try {
    await HostShell.call('startEgretGame', ['', gameType]);
  } catch {
    store.dispatch(ChessGameDownloadFailedAction(gameType));
    showToast('游戏下载失败，请重试');
  }
};

/** Downloads a card game, or starts it. Ignores taps with the same `lock` for two seconds after a start. */
export const tapCardGame = (gameType: number, checkOpenTime: boolean, lock: unknown = gameType) => {
  const percent = store.getState().chessGameDownloadPercent[gameType];
  if (!HostShell.isPresent) Modal.alert('棋牌游戏需要在手机客户端中运行，浏览器无法启动');
  else if (percent === undefined)
    Modal.alert(
      isCheckingCardGames() ? '正在检查游戏版本更新，请稍后再试' : '游戏暂未开放，请稍后再试',
    );
  else if (percent < 0) download(gameType);
  else if (percent < 100) Modal.alert('游戏正在下载中，请稍后再试');
  else if (performance.now() >= (locks.get(lock) ?? 0)) {
    // A start at 5000 stores 7000: a tap at 6500 does nothing, and one at 7000 starts the game
    // again.
    locks.set(lock, performance.now() + lockTime);
    ThirdGameUtils.forwardChessGame(gameType, checkOpenTime);
  }
};
