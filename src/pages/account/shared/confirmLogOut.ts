import { OauthApi } from '../../../server/apis/OauthApi';
import { logOut } from '../../../services/account/logOut';
import { Modal } from '../../../ui/dialog/Modal';

/** Asks, then ends the login; `leave` moves on to where a visitor can be. */
export const confirmLogOut = (leave: () => void, question = '确定要退出登录?') => {
  Modal.confirm(question, {
    okCallback() {
      // The call takes the session with it. The device forgets that at once, however long the answer takes.
      OauthApi.logout();
      logOut();
      leave();
    },
  });
};
