import { createAction } from '@reduxjs/toolkit';
import { replacedBy } from './replacedBy';

/** The number of outline messages that the server still keeps. */
export const RefreshChatOutlineMessageCountAction = createAction<number>(
  'RefreshChatOutlineMessageCountAction',
);

export const chatOutlineMessageCountReducer = replacedBy<number>(
  RefreshChatOutlineMessageCountAction,
  0,
);
