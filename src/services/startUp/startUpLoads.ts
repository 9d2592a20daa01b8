import { HostShell } from '../../device/HostShell';
import { RuntimeData } from '../../device/RuntimeData';
import { LotteryData } from '../../domain/lottery/LotteryData';
import { LotteryApi } from '../../server/apis/LotteryApi';
import { OauthApi } from '../../server/apis/OauthApi';
import { SysConfigApi } from '../../server/apis/SysConfigApi';
import { type SharedLoad, shareLoad } from '../../store/shareLoad';
import { RefreshBettingConfigAction } from '../../store/slices/bettingConfig';
import { RefreshHomeStateAction } from '../../store/slices/homeState';
import { store } from '../../store/store';
import { logIn } from '../account/logIn';
import { banners, notices } from '../announcements';
import { askCardGames, takeOverCardGames } from '../hostGames';
import { lotteries } from '../lottery/lotteries';
import {
  chatSettings,
  gameSettings,
  redPacketSettings,
  userReportSetting,
  vipGiftSettings,
} from '../platformSettings';
import { maintenance } from './maintenance';
import { changeStartUp, type StartUpMark } from './startUpState';

/** A question that only the start has. */
const load = <T>(ask: () => Promise<T>, takeOver: (answer: T) => void) =>
  shareLoad(ask, { takeOver, isPublic: true }).reload;

/** Names this client to the server in later calls. */
export const clientToken = shareLoad(OauthApi.getToken, {
  takeOver: (token) => RuntimeData.set('token', token, true),
  isPublic: true,
});

const hasStoredLogin = () =>
  RuntimeData.get('sessionId') !== undefined && !store.getState().isLogin;

/**
 * A stored session becomes a login again, before the main screen opens on it; without one there is nothing to ask. An
 * answer that comes after another login is dropped.
 */
const storedLogin = shareLoad(async () => (hasStoredLogin() ? OauthApi.getAuth() : undefined), {
  takeOver: (authInfo) => authInfo && logIn(authInfo),
});

/** The engine's base package has a screen of its own; the single games are fetched when they are wanted. */
const prepareCardGames = (games: Awaited<ReturnType<typeof askCardGames>>) => {
  takeOverCardGames(games);
  if (!games.some(({ gameId, needUpdate }) => gameId === 0 && needUpdate)) return;
  changeStartUp({ basePercent: 0 });
  HostShell.tell('requestEgretGameBasicUpdate');
};

export interface StartUpLoad {
  readonly mark: StartUpMark;
  readonly run: SharedLoad<unknown>['reload'];
  /** Without it the client can't be used; any other load leaves the store's defaults when it fails. */
  readonly isEssential?: true;
}

/** What the client asks for, all at once, as soon as it knows its server. */
export const startUpLoads: readonly StartUpLoad[] = [
  { mark: '_initToken', run: clientToken.reload, isEssential: true },
  { mark: '_initAuthInfo', run: storedLogin.reload },
  { mark: '_getIndexSliders', run: banners.reload },
  { mark: '_getNoticeMarqueeText', run: notices.reload },
  {
    mark: '_getLotteryIndex',
    isEssential: true,
    run: load(LotteryApi.getLotteryAll, (offers) => {
      const offered = LotteryData.applyOffers(offers);
      lotteries.set(offered.lotteries);
      store.dispatch(RefreshHomeStateAction({ listHomeLotteryInfo: offered.homeLotteries }));
    }),
  },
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
  { mark: '_checkChessGameUpdateStatus', run: load(askCardGames, prepareCardGames) },
];
