import { RefreshChatUnReadMessageCountAction } from '../../store/slices/chatUnReadMessageCount';
import { store } from '../../store/store';

/** Takes over how many unread messages the database then holds, unless another account has come meanwhile. */
export const takeUnreadCount = async (owner: string, answer: Promise<number>) => {
  const count = await answer;
  const { authInfo, chatUnReadMessageCount } = store.getState();
  if (authInfo?.id === owner && count !== chatUnReadMessageCount)
    store.dispatch(RefreshChatUnReadMessageCountAction({ count }));
};
