import { createAction, type Reducer } from '@reduxjs/toolkit';
import type { ChatGroupInfo } from '../../domain/chat/ChatGroupInfo';
import { withoutKey } from './withoutKey';

type Groups = Readonly<Record<string, ChatGroupInfo>>;

export const RefreshChatMyGroupsAction = createAction<{
  chatGroupInfo?: ChatGroupInfo;
  /** Adds several in one step. */
  chatGroupInfos?: readonly ChatGroupInfo[];
  removeId?: string;
  clear?: boolean;
}>('RefreshChatMyGroupsAction');

/** The initial value. Once the server has sent the groups, the slice holds another map, even an empty one. */
export const unknownGroups: Groups = {};

const putGroups = (groups: Groups, added: readonly ChatGroupInfo[]): Groups => ({
  ...groups,
  ...Object.fromEntries(added.map((group) => [group.id, group])),
});

/** The joined groups by id. */
export const chatMyGroupsReducer: Reducer<Groups> = (groups = unknownGroups, action) => {
  if (!RefreshChatMyGroupsAction.match(action)) return groups;
  const { chatGroupInfo, removeId, clear } = action.payload;
  const { chatGroupInfos = chatGroupInfo && [chatGroupInfo] } = action.payload;
  if (clear) return unknownGroups;
  const present = chatGroupInfos ? putGroups(groups, chatGroupInfos) : groups;
  return removeId === undefined ? present : withoutKey(present, removeId);
};
