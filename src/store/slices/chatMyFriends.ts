import { createAction, type Reducer } from '@reduxjs/toolkit';
import type { ChatUserInfo } from '../../domain/chat/ChatUserInfo';
import { withoutKey } from './withoutKey';

type Friends = Readonly<Record<string, ChatUserInfo>>;

export const RefreshChatMyFriendsAction = createAction<{
  chatUserInfo?: ChatUserInfo;
  /** Many at once, in one step. */
  chatUserInfos?: readonly ChatUserInfo[];
  removeId?: string;
  clear?: boolean;
}>('RefreshChatMyFriendsAction');

/** What the slice holds until the server has named the friends. Who has none has another empty map. */
export const unknownFriends: Friends = {};

/** A friend without a remark name keeps the one that is known; an empty one clears it. */
const putFriends = (friends: Friends, added: readonly ChatUserInfo[]): Friends => ({
  ...friends,
  ...Object.fromEntries(
    added.map((friend) => [
      friend.id,
      { ...friend, remarkName: friend.remarkName ?? friends[friend.id]?.remarkName },
    ]),
  ),
});

/** The friends by chat id. */
export const chatMyFriendsReducer: Reducer<Friends> = (friends = unknownFriends, action) => {
  if (!RefreshChatMyFriendsAction.match(action)) return friends;
  const { chatUserInfo, removeId, clear } = action.payload;
  const { chatUserInfos = chatUserInfo && [chatUserInfo] } = action.payload;
  if (clear) return unknownFriends;
  const present = chatUserInfos ? putFriends(friends, chatUserInfos) : friends;
  return removeId === undefined ? present : withoutKey(present, removeId);
};
