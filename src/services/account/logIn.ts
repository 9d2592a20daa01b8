import { debugLog } from '../../device/debugLog';
import { RuntimeData } from '../../device/RuntimeData';
import type { AuthInfo } from '../../domain/account/AuthInfo';
import { RefreshAuthInfoAction } from '../../store/slices/authInfo';
import { store } from '../../store/store';
import { openChat } from '../chat/openChat';
import { agentSettings, googleCodeSettings } from '../platformSettings';
import { vipGift } from './vip';

/** Loads the code of the game wallets at the first login, because visitors don't need it. */
const returnWallets = async (sid: string | undefined) => {
  try {
    const { returnGameWallets } = await import('../providers/gameWallets');
    returnGameWallets(sid);
  } catch {
    debugLog('the game wallets could not be returned');
  }
};

/** Starts a login that the server has confirmed. The notice channel repeats it to apply changed settings. */
export const logIn = (authInfo: AuthInfo) => {
  const { sid, userType } = authInfo;
  if (!sid) RuntimeData.remove('sessionId');
  // A repeated login must not replace the session that another tab has stored since.
  else if (sid !== RuntimeData.get('sessionId')) RuntimeData.set('sessionId', sid, true);
  store.dispatch(RefreshAuthInfoAction(authInfo));
  if (!userType) return;
  openChat(authInfo);
  for (const { reload } of [googleCodeSettings, agentSettings, vipGift]) reload();
  returnWallets(sid);
};
