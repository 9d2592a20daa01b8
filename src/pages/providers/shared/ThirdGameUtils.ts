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
  /** Asks where the game is. Gives nothing where no page is to open: the game can't be played now, or runs elsewhere. */
  readonly ask: () => Promise<GameSource | undefined>;
  readonly isLobby?: boolean;
  readonly keepsBars?: boolean;
  /** What to say of a failure, where that isn't the server's own words. */
  readonly describe?: (error: unknown) => string;
}

const unavailable = '游戏暂未开放';
const firm = { barrierDismissible: false } as const;

/** What has to be so before any game is asked for; tells the member where it isn't. */
const canLaunch = (provider: ProviderName): boolean => {
  const { authInfo, thirdGameConfig } = store.getState();
  if (!authInfo?.sid || RuntimeData.get('sessionId') === undefined) {
    RouteHelper.pushWidget('Login');
    return false;
  }
  const { openedBy, closedText } = { openedBy: undefined, closedText: '', ...providers[provider] };
  if (openedBy === undefined || thirdGameConfig[openedBy]) return true;
  Modal.alert(closedText, firm);
  return false;
};

let isLaunching = false;

/** One at a time: the second of two quick taps would open the game twice. */
const launch = async ({
  provider,
  ask,
  isLobby = false,
  keepsBars = isLobby,
  describe = errorMessage,
}: Launch) => {
  if (isLaunching || !canLaunch(provider)) return;
  isLaunching = true;
  const text = isLobby ? '正在启动游戏大厅...' : '正在启动游戏...';
  const box = Modal.loading({ text, ...firm });
  // The end of a session or a maintenance takes the box away with its page.
  const closeBox = () => {
    const isWanted = box.isOpen();
    box.close();
    return isWanted;
  };
  try {
    const source = await ask();
    const args = { provider, showSystemUiOverlay: keepsBars };
    if (closeBox() && source) RouteHelper.pushWidget('ThirdGameWebViewPage', { ...args, source });
  } catch (error) {
    if (closeBox() && !isSessionEndError(error)) Modal.alert(describe(error), firm);
  }
  isLaunching = false;
};

/** A card game runs in the host's own engine, which gets a token in place of an address. */
const startCardGame = async (gameType: number, checkOpenTime: boolean) => {
  const { token, listGameOpenTime } = await ThirdGameChessGameApi.launchGame(checkOpenTime);
  if (checkOpenTime) {
    const times = listGameOpenTime.find((game) => game.gameType === gameType);
    if (!times) throw new RangeError('the server knows no times of the game');
    const now = serverNow();
    if (now < times.startTime || now > times.endTime) throw new OapError('closed', unavailable);
  }
  HostShell.tell('startEgretGame', [token, gameType]);
};

/** Opens the games and lobbies of outside providers, each for whoever may play it now. */
export const ThirdGameUtils = {
  forwardGameAgGame: (gameType: string) =>
    launch({
      provider: 'ag',
      ask: async () =>
        readGameAddress(
          await ThirdGameAgApi.forwardGame(gameType, new URL(RuntimeData.apiServer).host),
        ),
    }),

  forwardGameBBliveGame: (game: BBliveGame) =>
    launch({
      provider: 'bb',
      ask: async () => readGameAddress(await ThirdGameBBliveApi.getGameUrl(game)),
    }),

  forwardGameJDBGame: (gameId: string) =>
    launch({
      provider: 'jdb',
      describe: () => unavailable,
      async ask() {
        if (!(await ThirdGameJDBApi.isGameValid(gameId))) return undefined;
        return readGameAddress(await ThirdGameJDBApi.launchGame(gameId));
      },
    }),

  forwardGameJDBLobby: () =>
    launch({
      provider: 'jdb',
      isLobby: true,
      ask: async () => readGamePage(await ThirdGameJDBApi.launchGameLobbyHTML()),
    }),

  forwardGamePGLobby: () =>
    launch({
      provider: 'pg',
      isLobby: true,
      describe: () => unavailable,
      ask: async () => readGamePage(await ThirdGamePGGameApi.launchGameLobbyHTML()),
    }),

  forwardGamePGGameHTML: (gameId: number) =>
    launch({
      provider: 'pg',
      keepsBars: true,
      describe: () => unavailable,
      async ask() {
        const isValid = await ThirdGamePGGameApi.isGameValid(gameId).catch(() => false);
        if (!isValid) return undefined;
        return readGamePage(await ThirdGamePGGameApi.launchGameHTML(gameId));
      },
    }),

  forwardIBOSport: () =>
    launch({
      provider: 'ibo',
      keepsBars: true,
      ask: async () => readGameAddress(await ThirdGameIBOApi.launchGame()),
    }),

  forwardSBOSport: () =>
    launch({
      provider: 'sbo',
      keepsBars: true,
      ask: async () => readGameAddress(await ThirdGameSBOApi.launchGame('1')),
    }),

  /** Takes a game that the host has ready. With `checkOpenTime` it starts only within its hours. */
  forwardChessGame(gameType: number, checkOpenTime: boolean) {
    const typeCode = store.getState().authInfo?.userType?.code ?? 0;
    if (isRestrictedAccount(typeCode)) {
      // No page opens whose access rule would tell them.
      if (canLaunch('chess')) RouteHelper.pushWidget('TrialLimitErrorPage', { typeCode });
      return;
    }
    launch({
      provider: 'chess',
      describe: (error) =>
        error instanceof OapError ? errorMessage(error) : '启动游戏失败，请重试',
      async ask() {
        await startCardGame(gameType, checkOpenTime);
        return undefined;
      },
    });
  },
};
