import { debugLog } from '../../device/debugLog';
import { OauthApi } from '../../server/apis/OauthApi';

/** Ends a session that the device has already forgotten, after bringing back the money of its last game. */
export const endSession = async (sessionId: string) => {
  try {
    const { settleGameWallets } = await import('../providers/gameWallets');
    await settleGameWallets(sessionId);
  } catch {
    debugLog('the session ends without the game wallets');
  }
  await OauthApi.logout(sessionId);
};
