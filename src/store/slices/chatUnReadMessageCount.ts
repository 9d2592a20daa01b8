import { createAction, type Reducer } from '@reduxjs/toolkit';

/** Adds `plus` and subtracts `minus`, starting from `count` or the present count. */
export const RefreshChatUnReadMessageCountAction = createAction<{
  count?: number;
  plus?: number;
  minus?: number;
}>('RefreshChatUnReadMessageCountAction');

/** The number of unread messages on this device. */
export const chatUnReadMessageCountReducer: Reducer<number> = (unread = 0, action) => {
  if (!RefreshChatUnReadMessageCountAction.match(action)) return unread;
  const { count = unread, plus = 0, minus = 0 } = action.payload;
  return count + plus - minus;
};
