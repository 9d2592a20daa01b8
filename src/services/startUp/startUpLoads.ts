import { HostShell } from '../../device/HostShell';
import { RuntimeData } from '../../device/RuntimeData';
import { limitTime } from '../../device/timing';
import { LotteryData } from '../../domain/lottery/LotteryData';
import { LotteryApi } from '../../server/apis/LotteryApi';
import { isLoggingIn, OauthApi } from '../../server/apis/OauthApi';
import { SysConfigApi } from '../../server/apis/SysConfigApi';
import { type SharedLoad, shareLoad } from '../../store/shareLoad';
import { RefreshBettingConfigAction } from '../../store/slices/bettingConfig';
import { RefreshHomeStateAction } from '../../store/slices/homeState';
import { store } from '../../store/store';
import { logIn } from '../account/logIn';
import { banners, notices } from '../announcements';
import { atMidnight } from '../clock';
import { awaitBasePackage, checkCardGames, takeOverCardGames } from '../hostGames';
import { lotteries } from '../lottery/lotteries';
import {
  chatSettings,
  gameSettings,
  redPacketSettings,
  userReportSetting,
  vipGiftSettings,
} from '../platformSettings';
import { maintenance } from './maintenance';
import { ANSWER_MS, runLoad } from './runLoad';
import { isDone, type StartUpMark } from './startUpState';

/** A load that only the start-up needs. */
const load = <T>(ask: () => Promise<T>, takeOver: (answer: T) => void) =>
  shareLoad(ask, { takeOver, isPublic: true }).reload;

/**
 * Identifies this client in later calls. Discovery tests each server with it, so a server that doesn't answer must
 * fail.
 */
export const clientToken = shareLoad(() => limitTime(OauthApi.getToken(), ANSWER_MS), {
  takeOver: (token) => RuntimeData.set('token', token, true),
  isPublic: true,
});

const hasStoredLogin = () =>
  RuntimeData.get('sessionId') !== undefined && !store.getState().isLogin;

const loadStoredLogin = async () => {
  if (!hasStoredLogin()) return undefined;
  const authInfo = await OauthApi.getAuth();
  if (isLoggingIn()) throw new Error('a new login may have ended this session');
  return authInfo;
};

/** Turns a stored session into a login again, unless the user has logged in or out before the answer. */
const storedLogin = shareLoad(loadStoredLogin, {
  takeOver: (authInfo) => authInfo && hasStoredLogin() && logIn(authInfo),
});

/** Downloads the engine's base package, which has a progress screen. The games are downloaded when they are opened. */
const prepareCardGames = (games: Awaited<ReturnType<typeof checkCardGames>>) => {
  takeOverCardGames(games);
  if (!games.some(({ gameId, needUpdate }) => gameId === 0 && needUpdate)) return;
  awaitBasePackage(0);
  HostShell.call('requestEgretGameBasicUpdate').catch(() => awaitBasePackage(100));
};

const loadLotteries = load(LotteryApi.getLotteryAll, (offers) => {
  const offered = LotteryData.applyOffers(offers);
  lotteries.set(offered.lotteries);
  store.dispatch(RefreshHomeStateAction({ listHomeLotteryInfo: offered.homeLotteries }));
});

// The home page shows which lotteries draw today.
atMidnight(() => isDone('_getLotteryIndex') && runLoad(loadLotteries));

export interface StartUpLoad {
  readonly mark: StartUpMark;
  readonly run: SharedLoad<unknown>['reload'];
  /** The client can't be used without it. When any other load fails, the store keeps its defaults. */
  readonly isEssential?: true;
}

/** All requests of the start-up. They are sent together as soon as the server is known. */
export const startUpLoads: readonly StartUpLoad[] = [
  { mark: '_initToken', run: clientToken.load, isEssential: true },
  { mark: '_initAuthInfo', run: storedLogin.reload },
  { mark: '_getIndexSliders', run: banners.reload },
  { mark: '_getNoticeMarqueeText', run: notices.reload },
  { mark: '_getLotteryIndex', run: loadLotteries, isEssential: true },
  {
    mark: '_getBettingConfig',
    isEssential: true,
    run: load(SysConfigApi.getBettingConfig, (limits) =>
      store.dispatch(RefreshBettingConfigAction(limits)),
    ),
  },
  { mark: '_getChatConfig', run: chatSettings.reload },
  { mark: '_getShowUserReportConfig', run: userReportSetting.reload },
  { mark: '_getSystemMaintenanceSettings', run: maintenance.reload, isEssential: true },
  { mark: '_getVipTodayPlusGiftConfig', run: vipGiftSettings.reload },
  { mark: '_getRedPacketConfig', run: redPacketSettings.reload },
  {
    mark: '_getAppIndexSettings',
    run: load(SysConfigApi.getAppIndexSettings, (settings) =>
      store.dispatch(
        RefreshHomeStateAction({
          lotteryRankingTitle: settings.showName,
          defaultTab: settings.defaultTab,
          defaultMenu: settings.defaultMenu,
          sitekey: settings.siteKey,
        }),
      ),
    ),
  },
  { mark: '_getThirdGameConfig', run: gameSettings.reload },
  { mark: '_checkChessGameUpdateStatus', run: load(checkCardGames, prepareCardGames) },
];
