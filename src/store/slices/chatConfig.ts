import { createAction } from '@reduxjs/toolkit';
import type { ChatConfig } from '../../domain/chat/ChatConfig';
import { replacedBy } from './replacedBy';

/** What the server has switched on in chat. */
export const RefreshChatConfigAction = createAction<ChatConfig | undefined>(
  'RefreshChatConfigAction',
);

export const chatConfigReducer = replacedBy<ChatConfig | undefined>(
  RefreshChatConfigAction,
  undefined,
);
