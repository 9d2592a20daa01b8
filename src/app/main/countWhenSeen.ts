import { getChatLogin } from '../../services/chat/chatLogin';
import { withMessages } from '../../services/chat/withMessages';
import { store } from '../../store/store';
import { chooseChatContent } from './mainTabs';

/** Recounts unread messages when the page becomes visible: a stopped tab doesn't hear of others' changes. Returns its end. */
export const countWhenSeen = () => {
  const count = () => {
    const login = getChatLogin();
    const isShown = chooseChatContent(store.getState()) === 'page';
    if (login && isShown && document.visibilityState === 'visible')
      withMessages(login, (code) => code.refreshChatUnReadMessageCount());
  };
  document.addEventListener('visibilitychange', count);
  return () => document.removeEventListener('visibilitychange', count);
};
