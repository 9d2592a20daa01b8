import type { AuthInfo } from '../../domain/account/AuthInfo';
import { isTrialAccount } from '../../domain/account/accountType';
import { withChannels } from '../withChannels';
import { beginChatLogin, closeChat, getChatLogin } from './chatLogin';
import { withMessages } from './withMessages';

/** Opens the chat for a login. The same login can be applied again. */
export const openChat = ({ id = '', sid, userType }: AuthInfo) => {
  if (userType && isTrialAccount(userType.code)) {
    closeChat();
    return;
  }
  if (getChatLogin()?.sid !== sid) {
    const login = beginChatLogin(sid, id);
    withMessages(login, ({ keepChat }) => keepChat(login));
  }
  // The login can end before the code has loaded.
  withChannels(({ openChatChannel }) => {
    if (getChatLogin()?.sid === sid) openChatChannel(sid);
  });
};
