import type { Reducer, UnknownAction } from '@reduxjs/toolkit';
import type { AuthInfo } from '../domain/account/AuthInfo';
import type { PrepareOrder } from '../domain/bets/PrepareOrder';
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

/** Slices that outlive the login. */
const lasting = {
  authInfo: authInfoReducer,
  currentPreviousExpectDataMap: currentPreviousExpectDataMapReducer,
  homeState: homeStateReducer,
  chatConfig: chatConfigReducer,
  bettingConfig: bettingConfigReducer,
  showUserReport: showUserReportReducer,
  vipTodayPlusGiftConfig: vipTodayPlusGiftConfigReducer,
  localTime: localTimeReducer,
  redPacketConfig: redPacketConfigReducer,
  gameCenterTabInitialIndex: gameCenterTabInitialIndexReducer,
  thirdGameConfig: thirdGameConfigReducer,
  chessGameDownloadPercent: chessGameDownloadPercentReducer,
};

/** Slices that return to their initial value with every login and logout. */
const ofLogin = {
  userBalance: userBalanceReducer,
  chatUserInfo: chatUserInfoReducer,
  chatMyFriends: chatMyFriendsReducer,
  chatMyGroups: chatMyGroupsReducer,
  needHandleApplyCount: chatNeedHandleApplyCountReducer,
  chatUnReadMessageCount: chatUnReadMessageCountReducer,
  chatOutlineMessageCount: chatOutlineMessageCountReducer,
  vipTodayPlusGiftMoney: vipTodayPlusGiftMoneyReducer,
  currentChatWindow: currentChatWindowReducer,
};

// biome-ignore lint/suspicious/noExplicitAny: each reducer has a state of its own.
type Reducers = Readonly<Record<string, Reducer<any>>>;
type Slices<R extends Reducers> = { readonly [K in keyof R]: ReturnType<R[K]> };

export interface AppState extends Slices<typeof lasting>, Slices<typeof ofLogin> {
  /** Whether `authInfo` holds a session of a user. */
  readonly isLogin: boolean;
  /** The id of the current member or, after a logout, the last one. */
  readonly cartOwner?: string | undefined;
  readonly prepareOrderList: readonly PrepareOrder[];
}

const reduceSlices = <R extends Reducers>(
  reducers: R,
  state: Slices<R> | undefined,
  action: UnknownAction,
) =>
  Object.fromEntries(
    Object.entries(reducers).map(([name, reduce]) => [name, reduce(state?.[name], action)]),
  ) as Slices<R>;

const hasSession = (authInfo: AuthInfo | undefined) =>
  authInfo?.sid !== undefined && Number(authInfo.id ?? 0) >= 1;

export const appReducer = (state: AppState | undefined, action: UnknownAction): AppState => {
  const slices = reduceSlices(lasting, state, action);
  const { authInfo } = slices;
  const isSameLogin = authInfo?.sid === state?.authInfo?.sid;
  const isLogin = hasSession(authInfo);
  // A logout keeps the cart for the same member. A visitor's cart goes to the first member who logs in.
  const cartOwner = isLogin ? authInfo?.id : state?.cartOwner;
  const isCartKept = state?.cartOwner === undefined || cartOwner === state.cartOwner;
  return {
    ...slices,
    ...reduceSlices(ofLogin, isSameLogin ? state : undefined, action),
    prepareOrderList: prepareOrderListReducer(
      isCartKept ? state?.prepareOrderList : undefined,
      action,
    ),
    isLogin,
    cartOwner,
  };
};
