import type { Reducer, UnknownAction } from '@reduxjs/toolkit';
import type { AuthInfo } from '../domain/account/AuthInfo';
import { authInfoReducer } from './slices/authInfo';
import { bettingConfigReducer } from './slices/bettingConfig';
import { chatConfigReducer } from './slices/chatConfig';
import { chatMyFriendsReducer } from './slices/chatMyFriends';
import { chatMyGroupsReducer } from './slices/chatMyGroups';
import { chatOutlineMessageCountReducer } from './slices/chatOutlineMessageCount';
import { chatUnReadMessageCountReducer } from './slices/chatUnReadMessageCount';
import { chatUserInfoReducer } from './slices/chatUserInfo';
import { chessGameDownloadPercentReducer } from './slices/chessGameDownloadPercent';
import { currentChatWindowReducer } from './slices/currentChatWindow';
import { currentPreviousExpectDataMapReducer } from './slices/currentPreviousExpectDataMap';
import { gameCenterTabInitialIndexReducer } from './slices/gameCenterTabInitialIndex';
import { homeStateReducer } from './slices/homeState';
import { localTimeReducer } from './slices/localTime';
import { chatNeedHandleApplyCountReducer } from './slices/needHandleApplyCount';
import { prepareOrderListReducer } from './slices/prepareOrderList';
import { redPacketConfigReducer } from './slices/redPacketConfig';
import { showUserReportReducer } from './slices/showUserReport';
import { thirdGameConfigReducer } from './slices/thirdGameConfig';
import { userBalanceReducer } from './slices/userBalance';
import { vipTodayPlusGiftConfigReducer } from './slices/vipTodayPlusGiftConfig';
import { vipTodayPlusGiftMoneyReducer } from './slices/vipTodayPlusGiftMoney';

/** All that several pages share, one file for each slice. */
const reducers = {
  authInfo: authInfoReducer,
  currentPreviousExpectDataMap: currentPreviousExpectDataMapReducer,
  homeState: homeStateReducer,
  userBalance: userBalanceReducer,
  prepareOrderList: prepareOrderListReducer,
  chatConfig: chatConfigReducer,
  chatUserInfo: chatUserInfoReducer,
  chatMyFriends: chatMyFriendsReducer,
  chatMyGroups: chatMyGroupsReducer,
  needHandleApplyCount: chatNeedHandleApplyCountReducer,
  chatUnReadMessageCount: chatUnReadMessageCountReducer,
  chatOutlineMessageCount: chatOutlineMessageCountReducer,
  bettingConfig: bettingConfigReducer,
  showUserReport: showUserReportReducer,
  vipTodayPlusGiftConfig: vipTodayPlusGiftConfigReducer,
  vipTodayPlusGiftMoney: vipTodayPlusGiftMoneyReducer,
  localTime: localTimeReducer,
  redPacketConfig: redPacketConfigReducer,
  currentChatWindow: currentChatWindowReducer,
  gameCenterTabInitialIndex: gameCenterTabInitialIndexReducer,
  thirdGameConfig: thirdGameConfigReducer,
  chessGameDownloadPercent: chessGameDownloadPercentReducer,
};

type Slices = { readonly [K in keyof typeof reducers]: ReturnType<(typeof reducers)[K]> };

/** What belongs to one login: another one, or none, begins without it. */
const slicesOfLogin: readonly string[] = [
  'userBalance',
  'chatUserInfo',
  'chatMyFriends',
  'chatMyGroups',
  'needHandleApplyCount',
  'chatUnReadMessageCount',
  'chatOutlineMessageCount',
  'vipTodayPlusGiftMoney',
  'currentChatWindow',
] satisfies (keyof Slices)[];

export interface AppState extends Slices {
  /** Derived from `authInfo`: a session with a user behind it. */
  readonly isLogin: boolean;
  /** The member who is logged in, or was last. */
  readonly cartOwner?: string | undefined;
}

const hasSession = (authInfo: AuthInfo | undefined) =>
  authInfo?.sid !== undefined && Number(authInfo.id ?? 0) >= 1;

export const appReducer = (state: AppState | undefined, action: UnknownAction): AppState => {
  const authInfo = authInfoReducer(state?.authInfo, action);
  const isSameLogin = authInfo?.sid === state?.authInfo?.sid;
  const isLogin = hasSession(authInfo);
  // A login can end over a full cart, which its member then finds again. Another member begins with none, but for what
  // was put into it before anybody had logged in.
  const cartOwner = isLogin ? authInfo?.id : state?.cartOwner;
  const isCartKept = state?.cartOwner === undefined || cartOwner === state.cartOwner;
  const slices = Object.fromEntries(
    Object.entries(reducers).map(([name, reduce]) => {
      const isKept =
        name === 'prepareOrderList' ? isCartKept : isSameLogin || !slicesOfLogin.includes(name);
      return [
        name,
        (reduce as Reducer)(isKept ? state?.[name as keyof Slices] : undefined, action),
      ];
    }),
  ) as Slices;
  return { ...slices, isLogin, cartOwner };
};
