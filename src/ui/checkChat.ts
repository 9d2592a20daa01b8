import { ChatWsManager } from '../server/sockets/socketManagers';
import { showToast } from './dialog/showToast';

/** Whether the chat can be reached. If not, the member is told so; what was asked for isn't done. */
export const checkChat = (): boolean => {
  const isOpen = ChatWsManager.instance?.isOpen ?? false;
  if (!isOpen) showToast('聊天未连接，请稍后重试');
  return isOpen;
};
