import { createAction } from '@reduxjs/toolkit';
import type { ChatUserInfo } from '../../domain/chat/ChatUserInfo';
import { replacedBy } from './replacedBy';

/** The member's chat profile. */
export const RefreshChatUserInfoAction = createAction<ChatUserInfo | undefined>(
  'RefreshChatUserInfoAction',
);

export const chatUserInfoReducer = replacedBy<ChatUserInfo | undefined>(
  RefreshChatUserInfoAction,
  undefined,
);
