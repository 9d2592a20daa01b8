import { createAction, type Reducer } from '@reduxjs/toolkit';

/** The conversation that is open on screen. */
export interface ChatWindowRelation {
  readonly relationType: string;
  readonly relationId: string;
}

export const RefreshCurrentChatWindowAction = createAction<Partial<ChatWindowRelation>>(
  'RefreshCurrentChatWindowAction',
);

export const currentChatWindowReducer: Reducer<ChatWindowRelation | null> = (
  slice = null,
  action,
) => {
  if (!RefreshCurrentChatWindowAction.match(action)) return slice;
  const { relationType, relationId } = action.payload;
  return relationType !== undefined && relationId !== undefined
    ? { relationType, relationId }
    : null;
};
