import { RuntimeData } from '../../device/RuntimeData';
import { tabTexts } from '../../device/tabTexts';
import { AuthInfo } from '../../domain/account/AuthInfo';
import { RefreshAuthInfoAction } from '../../store/slices/authInfo';
import { store } from '../../store/store';
import { closeChat } from '../chat/chatLogin';

/** Ends the login on this device. The store and the shared loads then reset what belonged to the member. */
export const logOut = () => {
  // Removed even without a login: the start may have failed to restore the session.
  RuntimeData.remove('sessionId');
  store.dispatch(RefreshAuthInfoAction(AuthInfo.loggedOut(Date.now())));
  tabTexts.clear();
  closeChat();
};
