import { RuntimeData } from '../../device/RuntimeData';
import type { AuthInfo } from '../../domain/account/AuthInfo';
import { isTrialAccount } from '../../domain/account/accountType';
import { ChatWsManager } from '../../server/sockets/socketManagers';
import { RefreshAuthInfoAction } from '../../store/slices/authInfo';
import { store } from '../../store/store';
import { chatWsHandler } from '../chat/chatWsHandler';
import { agentSettings, codeSettings } from '../platformSettings';
import { returnGameWallets } from './gameWallets';
import { vipGift } from './vipGift';

/** Takes over a login that the server has given. Applied again, it brings up to date what hangs on it. */
export const logIn = (authInfo: AuthInfo) => {
  const { sid, userType } = authInfo;
  if (sid) RuntimeData.set('sessionId', sid, true);
  else RuntimeData.remove('sessionId');
  store.dispatch(RefreshAuthInfoAction(authInfo));
  if (!userType) return;
  if (isTrialAccount(userType.code)) ChatWsManager.instance?.close(false);
  else ChatWsManager.init(chatWsHandler, sid).connect(true);
  for (const { reload } of [codeSettings, agentSettings, vipGift]) reload();
  returnGameWallets(sid);
};
