import { RuntimeData } from '../../../device/RuntimeData';
import { endSession } from '../../../services/account/endSession';
import { logOut } from '../../../services/account/logOut';
import { Modal } from '../../../ui/dialog/Modal';

/** Logs out after a confirmation. `leave` opens a page that visitors may see. */
export const confirmLogOut = (leave: () => void, question = '确定要退出登录?') => {
  Modal.confirm(question, {
    okCallback() {
      // The device forgets the session at once, without waiting for the server.
      const sessionId = RuntimeData.get('sessionId');
      logOut();
      leave();
      if (sessionId) endSession(sessionId);
    },
  });
};
