import { debugLog } from '../../device/debugLog';
import { RuntimeData } from '../../device/RuntimeData';
import { AuthInfo } from '../../domain/account/AuthInfo';
import { isTrialAccount } from '../../domain/account/accountType';
import { Money } from '../../domain/money/Money';
import { SysConfigApi } from '../../server/apis/SysConfigApi';
import { VipLvApi } from '../../server/apis/VipLvApi';
import { ChatWsManager } from '../../server/sockets/socketManagers';
import { eventBus } from '../../store/eventBus';
import { RefreshAuthInfoEvent } from '../../store/events/RefreshAuthInfoEvent';
import { RefreshAuthInfoAction } from '../../store/slices/authInfo';
import { CaptchaConfigAction } from '../../store/slices/captchaConfig';
import { RefreshChatMyFriendsAction } from '../../store/slices/chatMyFriends';
import { RefreshChatMyGroupsAction } from '../../store/slices/chatMyGroups';
import { RefreshChatOutlineMessageCountAction } from '../../store/slices/chatOutlineMessageCount';
import { RefreshChatUnReadMessageCountAction } from '../../store/slices/chatUnReadMessageCount';
import { RefreshChatUserInfoAction } from '../../store/slices/chatUserInfo';
import { RefreshNeedHandleApplyCountAction } from '../../store/slices/needHandleApplyCount';
import { RefreshUserBalanceAction } from '../../store/slices/userBalance';
import { UserBrokerageSetAction } from '../../store/slices/userBrokerageSet';
import { VipTodayPlusGiftMoneyAction } from '../../store/slices/vipTodayPlusGiftMoney';
import { store } from '../../store/store';
import { chatWsHandler } from '../chat/chatWsHandler';
import { returnGameWallets } from './gameWallets';

/** Asks for something that belongs to one login; an answer that comes under another one is dropped. */
export const loadForLogin = async <T>(ask: () => Promise<T>, takeOver: (answer: T) => void) => {
  const { authInfo } = store.getState();
  const answer = await ask();
  if (store.getState().authInfo?.sid === authInfo?.sid) takeOver(answer);
};

const loadQuietly = <T>(ask: () => Promise<T>, takeOver: (answer: T) => void) =>
  loadForLogin(ask, takeOver).catch(() => debugLog('a load after the login failed'));

export const refreshVipGift = () =>
  loadQuietly(VipLvApi.vipTodayPlusGiftMoney, (gift) =>
    store.dispatch(VipTodayPlusGiftMoneyAction(gift)),
  );

const clearMember = () => {
  store.dispatch(RefreshUserBalanceAction(Money.zero));
  store.dispatch(VipTodayPlusGiftMoneyAction(undefined));
  store.dispatch(RefreshChatUserInfoAction(undefined));
  store.dispatch(RefreshChatMyFriendsAction({ clear: true }));
  store.dispatch(RefreshChatMyGroupsAction({ clear: true }));
  store.dispatch(RefreshChatUnReadMessageCountAction({ count: 0 }));
  store.dispatch(RefreshChatOutlineMessageCountAction(0));
  store.dispatch(
    RefreshNeedHandleApplyCountAction({
      needHandleFriendApplyCount: 0,
      needHandleGroupApplyCount: 0,
    }),
  );
};

const startLogin = (authInfo: AuthInfo) => {
  if (isTrialAccount(authInfo.userType?.code ?? 0)) ChatWsManager.instance?.close(false);
  else ChatWsManager.init(chatWsHandler, authInfo.sid).connect(true);
  loadQuietly(
    () => SysConfigApi.getConfig('HAPPY_CAPTCHA_CONFIG'),
    (config) => store.dispatch(CaptchaConfigAction(config)),
  );
  loadQuietly(
    () => SysConfigApi.getConfig('USER_BROKERAGE_SET'),
    (settings) => store.dispatch(UserBrokerageSetAction(settings)),
  );
  refreshVipGift();
  returnGameWallets(authInfo.sid);
};

/** Takes over a login, or a logout where there is no record. */
export const applyAuthInfo = (authInfo: AuthInfo | undefined) => {
  const previousSid = store.getState().authInfo?.sid;
  // Also without a login there can be a stored session, which could not be restored at the start.
  if (authInfo?.sid) RuntimeData.set('sessionId', authInfo.sid, true);
  else RuntimeData.remove('sessionId');
  store.dispatch(RefreshAuthInfoAction(authInfo ?? AuthInfo.loggedOut(Date.now())));
  if (authInfo?.sid !== previousSid) clearMember();
  if (!authInfo) ChatWsManager.instance?.close(false);
  else if (authInfo.userType) startLogin(authInfo);
};

/** Listens to logins and logouts for the life of the process. */
export const followSession = () => {
  eventBus.listen(RefreshAuthInfoEvent, ({ authInfo }) => applyAuthInfo(authInfo));
};
