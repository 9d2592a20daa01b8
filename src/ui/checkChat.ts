import { ChatWsManager } from '../server/sockets/socketManagers';
import { showToast } from './dialog/showToast';

/** Reports whether the chat channel is open. If not, tells the user. */
export const checkChat = (): boolean => {
  const isOpen = ChatWsManager.instance?.isOpen ?? false;
  if (!isOpen) showToast('聊天未连接，请稍后重试');
  return isOpen;
};
