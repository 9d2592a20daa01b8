import { withMessages } from '../../services/chat/withMessages';
import { store } from '../../store/store';
import { chooseChatContent } from './mainTabs';

/** Other tabs may have read or deleted messages while this one was out of sight. The result ends it. */
export const countWhenSeen = () => {
  const count = () => {
    const state = store.getState();
    if (document.visibilityState === 'visible' && chooseChatContent(state) === 'page')
      withMessages((code) => code.refreshChatUnReadMessageCount(state.authInfo?.id));
  };
  document.addEventListener('visibilitychange', count);
  return () => document.removeEventListener('visibilitychange', count);
};
