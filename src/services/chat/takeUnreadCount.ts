import { eventBus } from '../../store/eventBus';
import { ChatHistoryChangeEvent } from '../../store/events/ChatEvents';
import { RefreshChatUnReadMessageCountAction } from '../../store/slices/chatUnReadMessageCount';
import { store } from '../../store/store';

/**
 * Waits for a change of the history and takes over how many unread messages there are then, unless another account has
 * come meanwhile.
 */
export const takeUnreadCount = async (owner: string, answer: Promise<number>) => {
  const count = await answer;
  const { authInfo, chatUnReadMessageCount } = store.getState();
  if (authInfo?.id === owner && count !== chatUnReadMessageCount)
    store.dispatch(RefreshChatUnReadMessageCountAction({ count }));
  eventBus.post(new ChatHistoryChangeEvent());
};
