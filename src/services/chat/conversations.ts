import type { Conversation } from '../../domain/chat/Conversation';
import { isSameConversation } from '../../domain/chat/Conversation';
import { shareLoad } from '../../store/shareLoad';
import { RefreshChatUnReadMessageCountAction } from '../../store/slices/chatUnReadMessageCount';
import { store } from '../../store/store';
import { chatHistory } from './chatHistory';

/** The conversations that the device keeps, each with its last message. The unread count of the store is their sum. */
export const conversations = shareLoad(chatHistory.findConversations, {
  takeOver(found) {
    const count = found.reduce((sum, { unReadCount }) => sum + unReadCount, 0);
    if (count !== store.getState().chatUnReadMessageCount)
      store.dispatch(RefreshChatUnReadMessageCountAction({ count }));
  },
});

let isRunning = false;
let isDue = false;

/** Finds them again after a change. Many changes in a row take few questions. */
export const renewConversations = async () => {
  isDue = true;
  if (isRunning) return;
  isRunning = true;
  while (isDue) {
    isDue = false;
    await conversations.reload();
  }
  isRunning = false;
};

/** Takes a conversation off the list at once, and its messages off the device. */
export const deleteConversation = async (conversation: Conversation) => {
  const { value: found = [] } = conversations.state.get();
  conversations.set(found.filter((other) => !isSameConversation(other, conversation)));
  await chatHistory.deleteConversation(conversation).catch(renewConversations);
};
