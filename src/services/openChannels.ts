import { ChatWsManager, NoticeWsManager } from '../server/sockets/socketManagers';
import { WsManagerUtils } from '../server/sockets/WsManagerUtils';
import { getChatLogin } from './chat/chatLogin';
import { chatWsHandler } from './chat/chatWsHandler';
import { noticeWsHandler } from './noticeWsHandler';

export const openChatChannel = (sid: string | undefined) =>
  ChatWsManager.init(WsManagerUtils, chatWsHandler, sid).connect(true);

/** Connects to the present server. The chat may still be connected to the one before. */
export const openChannels = () => {
  NoticeWsManager.init(WsManagerUtils, noticeWsHandler).connect(true);
  const login = getChatLogin();
  if (login) openChatChannel(login.sid);
};
