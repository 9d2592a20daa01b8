import { createAction, type Reducer } from '@reduxjs/toolkit';
import type { Conversation } from '../../domain/chat/Conversation';

export const RefreshCurrentChatWindowAction = createAction<Partial<Conversation>>(
  'RefreshCurrentChatWindowAction',
);

/** The conversation that is open on screen. */
export const currentChatWindowReducer: Reducer<Conversation | null> = (slice = null, action) => {
  if (!RefreshCurrentChatWindowAction.match(action)) return slice;
  const { relationType, relationId } = action.payload;
  return relationType !== undefined && relationId !== undefined
    ? { relationType, relationId }
    : null;
};
