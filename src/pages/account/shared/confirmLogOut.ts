import { RuntimeData } from '../../../device/RuntimeData';
import { endSession } from '../../../services/account/endSession';
import { logOut } from '../../../services/account/logOut';
import { Modal } from '../../../ui/dialog/Modal';

/** Asks, then ends the login; `leave` moves on to where a visitor can be. */
export const confirmLogOut = (leave: () => void, question = '确定要退出登录?') => {
  Modal.confirm(question, {
    okCallback() {
      // The device forgets the session at once, however long the server takes.
      const sessionId = RuntimeData.get('sessionId');
      logOut();
      leave();
      if (sessionId) endSession(sessionId);
    },
  });
};
