import { isTrialAccount } from '../../domain/account/accountType';
import { CHAT, HOME, MY } from '../../navigation/tabs';
import type { AppState } from '../../store/AppState';

/** Sites with this key ask visitors to log in first. */
export const asksForLogin = (sitekey: string) => sitekey === '1036';

/** The tab on which the main screen opens. `index` is the requested one. */
export const chooseFirstTab = ({ homeState, isLogin }: AppState, index?: number): number => {
  const { sitekey, defaultMenu } = homeState;
  if (!isLogin && asksForLogin(sitekey)) return MY;
  const wanted = index ?? defaultMenu;
  const isTab = Number.isInteger(wanted) && wanted >= HOME && wanted <= MY;
  return !isTab || (!isLogin && wanted >= CHAT) ? HOME : wanted;
};

export type TabContent = 'page' | 'login' | 'expired' | 'trialRefused' | 'betRecords';

/** The content of the chat tab: the chat, or what replaces it while the member can't use it. */
export const chooseChatContent = ({ authInfo, chatConfig, homeState }: AppState): TabContent => {
  const typeCode = authInfo?.userType?.code;
  if (typeCode === undefined) return asksForLogin(homeState.sitekey) ? 'login' : 'expired';
  if (!chatConfig?.isOpenChat) return 'betRecords';
  return isTrialAccount(typeCode) ? 'trialRefused' : 'page';
};

export const chooseMyContent = ({ isLogin, homeState }: AppState): TabContent => {
  if (isLogin) return 'page';
  return asksForLogin(homeState.sitekey) ? 'login' : 'expired';
};

/** Whether a daily VIP gift waits for this member. */
export const hasGift = ({ vipTodayPlusGiftConfig, vipTodayPlusGiftMoney }: AppState) =>
  vipTodayPlusGiftConfig?.openTodayGift === true && Number(vipTodayPlusGiftMoney?.giftMoney) > 0;

/** Counts unread messages and open applications. */
export const countChatNews = (state: AppState) =>
  state.chatUnReadMessageCount +
  state.chatOutlineMessageCount +
  state.needHandleApplyCount.needHandleGroupApplyCount +
  state.needHandleApplyCount.needHandleFriendApplyCount;
