import { createAction, type Reducer } from '@reduxjs/toolkit';
import type { ChatGroupInfo } from '../../domain/chat/ChatGroupInfo';
import { withoutKey } from './withoutKey';

type Groups = Readonly<Record<string, ChatGroupInfo>>;

export const RefreshChatMyGroupsAction = createAction<{
  chatGroupInfo?: ChatGroupInfo;
  removeId?: string;
  clear?: boolean;
}>('RefreshChatMyGroupsAction');

/** The joined groups by id. */
export const chatMyGroupsReducer: Reducer<Groups> = (groups = {}, action) => {
  if (!RefreshChatMyGroupsAction.match(action)) return groups;
  const { chatGroupInfo, removeId, clear } = action.payload;
  if (clear) return {};
  const present = chatGroupInfo ? { ...groups, [chatGroupInfo.id]: chatGroupInfo } : groups;
  return removeId === undefined ? present : withoutKey(present, removeId);
};
