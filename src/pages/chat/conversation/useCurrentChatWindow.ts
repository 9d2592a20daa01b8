import { useEffect, useEffectEvent, useSyncExternalStore } from 'react';
import { debugLog } from '../../../device/debugLog';
import { type Conversation, isSameConversation } from '../../../domain/chat/Conversation';
import { useIsOpen, useWhileOpen } from '../../../navigation/PageContext';
import { chatHistory } from '../../../services/chat/chatHistory';
import { conversations } from '../../../services/chat/conversations';
import { RefreshCurrentChatWindowAction } from '../../../store/slices/currentChatWindow';
import { store } from '../../../store/store';
import { useIsSeen } from '../../../ui/page/Kept';

const knowsHistory = () => conversations.state.get().value !== undefined;

/**
 * Marks a conversation as the one on screen. Its messages count as read until it closes or the browser's tab is hidden.
 * When another conversation above it closes, it is marked again.
 */
export const useCurrentChatWindow = (conversation: Conversation) => {
  // Until the database has opened, the page shows no messages.
  const hasHistory = useSyncExternalStore(conversations.state.subscribe, knowsHistory);
  const isSeen = useIsSeen() && hasHistory;
  const isOpen = useIsOpen();
  const enter = useEffectEvent(() => {
    // The database can also open while the page is sliding out.
    if (!isSeen || !isOpen() || document.visibilityState === 'hidden') return;
    store.dispatch(RefreshCurrentChatWindowAction(conversation));
    chatHistory
      .markRead(conversation)
      .catch(() => debugLog('messages could not be marked as read'));
  });
  useEffect(() => {
    if (isSeen) enter();
  }, [isSeen]);

  useWhileOpen(() => {
    const leave = () => {
      if (isSameConversation(store.getState().currentChatWindow, conversation))
        store.dispatch(RefreshCurrentChatWindowAction({}));
    };
    const followVisibility = () => (document.visibilityState === 'hidden' ? leave() : enter());
    document.addEventListener('visibilitychange', followVisibility);
    return () => {
      document.removeEventListener('visibilitychange', followVisibility);
      leave();
    };
  });
};
