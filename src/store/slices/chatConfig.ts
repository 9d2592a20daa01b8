import { createAction } from '@reduxjs/toolkit';
import type { ChatConfig } from '../../domain/chat/ChatConfig';
import { replacedBy } from './replacedBy';

/** The chat features that the platform has enabled. */
export const RefreshChatConfigAction = createAction<ChatConfig | undefined>(
  'RefreshChatConfigAction',
);

export const chatConfigReducer = replacedBy<ChatConfig | undefined>(
  RefreshChatConfigAction,
  undefined,
);
