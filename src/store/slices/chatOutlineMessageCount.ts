import { createAction } from '@reduxjs/toolkit';
import { replacedBy } from './replacedBy';

/** Messages that the server keeps for this client. */
export const RefreshChatOutlineMessageCountAction = createAction<number>(
  'RefreshChatOutlineMessageCountAction',
);

export const chatOutlineMessageCountReducer = replacedBy<number>(
  RefreshChatOutlineMessageCountAction,
  0,
);
