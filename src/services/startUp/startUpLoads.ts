import { HostShell } from '../../device/HostShell';
import { RuntimeData } from '../../device/RuntimeData';
import type { Json } from '../../domain/json/parseJson';
import { asListOf, needed, orElse, readFlag, readInteger } from '../../domain/json/read';
import { record } from '../../domain/json/record';
import { LotteryData } from '../../domain/lottery/LotteryData';
import { AdvApi } from '../../server/apis/AdvApi';
import { LotteryApi } from '../../server/apis/LotteryApi';
import { OauthApi } from '../../server/apis/OauthApi';
import { SysConfigApi } from '../../server/apis/SysConfigApi';
import { RefreshBettingConfigAction } from '../../store/slices/bettingConfig';
import { RefreshChatConfigAction } from '../../store/slices/chatConfig';
import { ChessGameDownloadPercentAction } from '../../store/slices/chessGameDownloadPercent';
import { RefreshHomeStateAction } from '../../store/slices/homeState';
import { RefreshRedPacketConfigAction } from '../../store/slices/redPacketConfig';
import { ShowUserReportAction } from '../../store/slices/showUserReport';
import { ThirdGameConfigAction } from '../../store/slices/thirdGameConfig';
import { VipTodayPlusGiftConfigAction } from '../../store/slices/vipTodayPlusGiftConfig';
import { store } from '../../store/store';
import { applyAuthInfo } from '../account/session';
import { lotteries } from '../lottery/lotteries';
import type { Load } from './runLoad';
import { changeStartUp, type StartUpMark } from './startUpState';

/** A load from its question and what becomes of the answer. */
const load =
  <T>(ask: () => Promise<T>, takeOver: (answer: T) => void): Load =>
  async () => {
    const answer = await ask();
    return () => takeOver(answer);
  };

/** A stored session becomes a login again, before the main screen opens on it; without one there is nothing to ask. */
const restoreLogin: Load = async () => {
  if (RuntimeData.get('sessionId') === undefined) return () => {};
  const authInfo = await OauthApi.getAuth();
  return () => applyAuthInfo(authInfo);
};

const readGameStatus = record({
  gameId: needed(readInteger),
  needUpdate: orElse(readFlag, false),
});

/**
 * Which card games are on the device. Game 0 is the engine's base package, which all others need. A host that doesn't
 * say it has nothing to download.
 */
const checkCardGames = async () => {
  try {
    return asListOf(readGameStatus)((await HostShell.call('checkEgretStatus')) as Json);
  } catch {
    return [];
  }
};

const takeOverCardGames = (games: Awaited<ReturnType<typeof checkCardGames>>) => {
  for (const { gameId, needUpdate } of games) {
    if (gameId !== 0) {
      const percent = needUpdate ? -1 : 100;
      store.dispatch(ChessGameDownloadPercentAction({ gameId, percent }));
    } else if (needUpdate) {
      changeStartUp({ basePercent: 0 });
      HostShell.tell('requestEgretGameBasicUpdate');
    }
  }
};

interface StartUpLoad {
  readonly mark: StartUpMark;
  readonly run: Load;
  /** Without it the client can't be used; any other load leaves the store's defaults when it fails. */
  readonly isEssential?: true;
}

/** What the client asks for, all at once, as soon as it knows its server. */
export const startUpLoads: readonly StartUpLoad[] = [
  {
    mark: '_initToken',
    isEssential: true,
    run: load(OauthApi.getToken, (token) => RuntimeData.set('token', token, true)),
  },
  { mark: '_initAuthInfo', run: restoreLogin },
  {
    mark: '_getIndexSliders',
    run: load(
      () => AdvApi.getAdv('index_slider'),
      (banners) =>
        store.dispatch(
          RefreshHomeStateAction({ listHomeSliders: banners.map((banner) => banner.content) }),
        ),
    ),
  },
  {
    mark: '_getNoticeMarqueeText',
    run: load(
      () => AdvApi.getAdv('public_notice'),
      (listHomeMarqueeNotices) =>
        store.dispatch(RefreshHomeStateAction({ listHomeMarqueeNotices })),
    ),
  },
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
  {
    mark: '_getChatConfig',
    run: load(
      () => SysConfigApi.getConfig('IM_CHAT_CONFIG'),
      (config) => store.dispatch(RefreshChatConfigAction(config)),
    ),
  },
  {
    mark: '_getShowUserReportConfig',
    run: load(
      () => SysConfigApi.getConfig('SHOW_USER_REPORT'),
      (isShown) => store.dispatch(ShowUserReportAction(isShown)),
    ),
  },
  {
    mark: '_getSystemMaintenanceSettings',
    isEssential: true,
    run: load(
      () => SysConfigApi.getConfig('SYSTEM_MAINTENANCE_SETTINGS'),
      (maintenance) => changeStartUp({ maintenance }),
    ),
  },
  {
    mark: '_getVipTodayPlusGiftConfig',
    run: load(
      () => SysConfigApi.getConfig('VIP_TODAY_PLUS_GIFT_CONFIG'),
      (config) => store.dispatch(VipTodayPlusGiftConfigAction(config)),
    ),
  },
  {
    mark: '_getRedPacketConfig',
    run: load(
      () => SysConfigApi.getConfig('TRANSFER_MONEY_RED_PACKET_CONFIG'),
      (config) => store.dispatch(RefreshRedPacketConfigAction(config)),
    ),
  },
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
  {
    mark: '_getThirdGameConfig',
    run: load(
      () => SysConfigApi.getConfig('THIRD_GAME_CONFIG'),
      (config) => store.dispatch(ThirdGameConfigAction(config)),
    ),
  },
  { mark: '_checkChessGameUpdateStatus', run: load(checkCardGames, takeOverCardGames) },
];
