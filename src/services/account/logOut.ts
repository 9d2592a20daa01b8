import { RuntimeData } from '../../device/RuntimeData';
import { AuthInfo } from '../../domain/account/AuthInfo';
import { RefreshAuthInfoAction } from '../../store/slices/authInfo';
import { store } from '../../store/store';
import { closeChat } from '../chat/chatLogin';

/** Ends the login on this device. The store and the shared loads forget with it what belonged to the member. */
export const logOut = () => {
  // Also without a login there can be a stored session, which could not be restored at the start.
  RuntimeData.remove('sessionId');
  store.dispatch(RefreshAuthInfoAction(AuthInfo.loggedOut(Date.now())));
  closeChat();
};
