import { RuntimeData } from '../../../device/RuntimeData';
import { OauthApi } from '../../../server/apis/OauthApi';
import { logOut } from '../../../services/account/logOut';
import { settleGameWallets } from '../../../services/providers/gameWallets';
import { Modal } from '../../../ui/dialog/Modal';

/** Asks, then ends the login; `leave` moves on to where a visitor can be. */
export const confirmLogOut = (leave: () => void, question = '确定要退出登录?') => {
  Modal.confirm(question, {
    okCallback() {
      // The device forgets the session at once. The server hears of it when the money of the last game is back.
      const sessionId = RuntimeData.get('sessionId');
      logOut();
      leave();
      settleGameWallets().then(() => OauthApi.logout(sessionId));
    },
  });
};
