import { useEffect, useEffectEvent } from 'react';
import { debugLog } from '../../../device/debugLog';
import { type Conversation, isSameConversation } from '../../../domain/chat/Conversation';
import { useWhileOpen } from '../../../navigation/PageContext';
import { chatHistory } from '../../../services/chat/chatHistory';
import { RefreshCurrentChatWindowAction } from '../../../store/slices/currentChatWindow';
import { store } from '../../../store/store';
import { useIsSeen } from '../../../ui/page/Kept';

/**
 * Marks a conversation as the one on screen. Its messages count as read until it closes or the browser's tab is hidden.
 * When another conversation above it closes, it is marked again.
 */
export const useCurrentChatWindow = (conversation: Conversation) => {
  const isSeen = useIsSeen();
  const enter = useEffectEvent(() => {
    if (!isSeen || document.visibilityState === 'hidden') return;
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
