import type { AuthInfo } from '../../domain/account/AuthInfo';
import { isTrialAccount } from '../../domain/account/accountType';
import { ChatWsManager } from '../../server/sockets/socketManagers';
import { beginChatLogin, closeChat, getChatLogin } from './chatLogin';
import { chatWsHandler } from './chatWsHandler';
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
  ChatWsManager.init(chatWsHandler, sid).connect(true);
};
