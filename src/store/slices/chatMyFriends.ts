import { createAction, type Reducer } from '@reduxjs/toolkit';
import type { ChatUserInfo } from '../../domain/chat/ChatUserInfo';
import { withoutKey } from './withoutKey';

type Friends = Readonly<Record<string, ChatUserInfo>>;

export const RefreshChatMyFriendsAction = createAction<{
  chatUserInfo?: ChatUserInfo;
  /** Adds several in one step. */
  chatUserInfos?: readonly ChatUserInfo[];
  removeId?: string;
  clear?: boolean;
}>('RefreshChatMyFriendsAction');

/** The initial value. Once the server has sent the friends, the slice holds another map, even an empty one. */
export const unknownFriends: Friends = {};

/** An update without a remark name keeps the present one. An empty one clears it. */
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
