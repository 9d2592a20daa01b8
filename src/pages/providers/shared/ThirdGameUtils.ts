import { HostShell } from '../../../device/HostShell';
import { RuntimeData } from '../../../device/RuntimeData';
import { serverNow } from '../../../device/serverClock';
import { isRestrictedAccount } from '../../../domain/account/accountType';
import {
  type GameSource,
  readGameAddress,
  readGamePage,
} from '../../../domain/providers/GameSource';
import { type ProviderName, providers } from '../../../domain/providers/providers';
import { RouteHelper } from '../../../navigation/RouteHelper';
import { ThirdGameAgApi } from '../../../server/apis/ThirdGameAgApi';
import { type BBliveGame, ThirdGameBBliveApi } from '../../../server/apis/ThirdGameBBliveApi';
import { ThirdGameChessGameApi } from '../../../server/apis/ThirdGameChessGameApi';
import { ThirdGameIBOApi } from '../../../server/apis/ThirdGameIBOApi';
import { ThirdGameJDBApi } from '../../../server/apis/ThirdGameJDBApi';
import { ThirdGamePGGameApi } from '../../../server/apis/ThirdGamePGGameApi';
import { ThirdGameSBOApi } from '../../../server/apis/ThirdGameSBOApi';
import { errorMessage, isSessionEndError, OapError } from '../../../server/OapError';
import { store } from '../../../store/store';
import { Modal } from '../../../ui/dialog/Modal';

interface Launch {
  readonly provider: ProviderName;
  /** Returns undefined if the game isn't available, and a function that starts it if it needs no page. */
  readonly requestSource: () => Promise<GameSource | (() => void) | undefined>;
  readonly isLobby?: boolean;
  readonly keepsBars?: boolean;
  /** Replaces the server's own words for a failure. */
  readonly describe?: (error: unknown) => string;
}

const unavailable = '游戏暂未开放';
const notStarted = '启动游戏失败，请重试';
const undismissible = { barrierDismissible: false } as const;

/** Reports whether the user can play games of the provider. If not, shows why. */
const canLaunch = (provider: ProviderName): boolean => {
  const { authInfo, thirdGameConfig } = store.getState();
  if (!authInfo?.sid || RuntimeData.get('sessionId') === undefined) {
    RouteHelper.pushWidget('Login');
    return false;
  }
  const { openedBy, closedText } = { openedBy: undefined, closedText: '', ...providers[provider] };
  if (openedBy === undefined || thirdGameConfig[openedBy]) return true;
  Modal.alert(closedText, undismissible);
  return false;
};

/** Covers the client while a game starts. */
let launchBox: ReturnType<typeof Modal.loading> | undefined;

/** Launches one game at a time, so that a double tap doesn't open it twice. */
const launch = async ({
  provider,
  requestSource,
  isLobby = false,
  keepsBars = isLobby,
  describe = errorMessage,
}: Launch) => {
  if (launchBox?.isOpen() || !canLaunch(provider)) return;
  const text = isLobby ? '正在启动游戏大厅...' : '正在启动游戏...';
  const box = Modal.loading({ text, ...undismissible });
  launchBox = box;
  const renewSource = async () => {
    const source = await Modal.loadingWhile(requestSource(), { text, ...undismissible }).catch(
      (error) => {
        throw isSessionEndError(error) ? error : new OapError('closed', describe(error));
      },
    );
    if (!source || typeof source === 'function') throw new OapError('closed', unavailable);
    return source;
  };
  // The end of a session or maintenance closes the box along with its page.
  const closeBox = () => {
    const isWanted = box.isOpen();
    box.close();
    return isWanted;
  };
  try {
    const source = await requestSource();
    const args = { provider, renewSource, showSystemUiOverlay: keepsBars };
    if (!closeBox() || !source) return;
    if (typeof source === 'function') source();
    else RouteHelper.pushWidget('ThirdGameWebViewPage', { ...args, source });
  } catch (error) {
    if (closeBox() && !isSessionEndError(error)) Modal.alert(describe(error), undismissible);
  }
};

/** Returns the start of a card game in the host's own engine, which takes a token instead of an address. */
const requestCardGame = async (gameType: number, checkOpenTime: boolean) => {
  const { token, listGameOpenTime } = await ThirdGameChessGameApi.launchGame(checkOpenTime);
  if (checkOpenTime) {
    const times = listGameOpenTime.find((game) => game.gameType === gameType);
    if (!times) throw new RangeError('the server sent no opening hours for the game');
    const now = serverNow();
    if (now < times.startTime || now > times.endTime) throw new OapError('closed', unavailable);
  }
  return () =>
    HostShell.call('startEgretGame', [token, gameType]).catch(() =>
      Modal.alert(notStarted, undismissible),
    );
};

/** Opens the games and lobbies of outside providers. */
export const ThirdGameUtils = {
  forwardGameAgGame: (gameType: string) =>
    launch({
      provider: 'ag',
      requestSource: async () =>
        readGameAddress(
          await ThirdGameAgApi.forwardGame(gameType, new URL(RuntimeData.apiServer).host),
        ),
    }),

  forwardGameBBliveGame: (game: BBliveGame) =>
    launch({
      provider: 'bb',
      requestSource: async () => readGameAddress(await ThirdGameBBliveApi.getGameUrl(game)),
    }),

  forwardGameJDBGame: (gameId: string) =>
    launch({
      provider: 'jdb',
      describe: () => unavailable,
      async requestSource() {
        if (!(await ThirdGameJDBApi.isGameValid(gameId))) return undefined;
        return readGameAddress(await ThirdGameJDBApi.launchGame(gameId));
      },
    }),

  forwardGameJDBLobby: () =>
    launch({
      provider: 'jdb',
      isLobby: true,
      requestSource: async () => readGamePage(await ThirdGameJDBApi.launchGameLobbyHTML()),
    }),

  forwardGamePGLobby: () =>
    launch({
      provider: 'pg',
      isLobby: true,
      describe: () => unavailable,
      requestSource: async () => readGamePage(await ThirdGamePGGameApi.launchGameLobbyHTML()),
    }),

  forwardGamePGGameHTML: (gameId: number) =>
    launch({
      provider: 'pg',
      keepsBars: true,
      describe: () => unavailable,
      async requestSource() {
        const isValid = await ThirdGamePGGameApi.isGameValid(gameId).catch(() => false);
        if (!isValid) return undefined;
        return readGamePage(await ThirdGamePGGameApi.launchGameHTML(gameId));
      },
    }),

  forwardIBOSport: () =>
    launch({
      provider: 'ibo',
      keepsBars: true,
      requestSource: async () => readGameAddress(await ThirdGameIBOApi.launchGame()),
    }),

  forwardSBOSport: () =>
    launch({
      provider: 'sbo',
      keepsBars: true,
      requestSource: async () => readGameAddress(await ThirdGameSBOApi.launchGame('1')),
    }),

  /** Starts a game that the host has downloaded. With `checkOpenTime`, it starts only during its opening hours. */
  forwardChessGame(gameType: number, checkOpenTime: boolean) {
    const typeCode = store.getState().authInfo?.userType?.code ?? 0;
    if (isRestrictedAccount(typeCode)) {
      // No game page opens here whose access rule would show the notice.
      if (canLaunch('chess')) RouteHelper.pushWidget('TrialLimitErrorPage', { typeCode });
      return;
    }
    launch({
      provider: 'chess',
      describe: (error) => (error instanceof OapError ? errorMessage(error) : notStarted),
      requestSource: () => requestCardGame(gameType, checkOpenTime),
    });
  },
};
