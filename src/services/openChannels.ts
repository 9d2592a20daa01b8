import { ChatWsManager, NoticeWsManager } from '../server/sockets/socketManagers';
import { WsManagerUtils } from '../server/sockets/WsManagerUtils';
import { chatWsHandler } from './chat/chatWsHandler';
import { noticeWsHandler } from './noticeWsHandler';

export const openNoticeChannel = () =>
  NoticeWsManager.init(WsManagerUtils, noticeWsHandler).connect(true);

export const openChatChannel = (sid: string | undefined) =>
  ChatWsManager.init(WsManagerUtils, chatWsHandler, sid).connect(true);
