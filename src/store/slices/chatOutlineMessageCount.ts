import { createAction } from '@reduxjs/toolkit';
import { replacedBy } from './replacedBy';

/** Messages that the server stores until this client fetches them. */
export const RefreshChatOutlineMessageCountAction = createAction<number>(
  'RefreshChatOutlineMessageCountAction',
);

export const chatOutlineMessageCountReducer = replacedBy<number>(
  RefreshChatOutlineMessageCountAction,
  0,
);
