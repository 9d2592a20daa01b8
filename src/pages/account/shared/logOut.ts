import { OauthApi } from '../../../server/apis/OauthApi';
import { eventBus } from '../../../store/eventBus';
import { RefreshAuthInfoEvent } from '../../../store/events/RefreshAuthInfoEvent';
import { Modal } from '../../../ui/dialog/Modal';

/** Asks, then ends the login; `leave` moves on to where a visitor can be, once the login has gone. */
export const logOut = (leave: () => void, question = '确定要退出登录?') => {
  Modal.confirm(question, {
    okCallback() {
      // The call takes the session with it. The device forgets that at once, however long the answer takes.
      OauthApi.logout();
      eventBus.post(new RefreshAuthInfoEvent());
      // Events arrive a turn later.
      setTimeout(leave, 0);
    },
  });
};
