import { createAction, type Reducer } from '@reduxjs/toolkit';
import type { ChatUserInfo } from '../../domain/chat/ChatUserInfo';
import { withoutKey } from './withoutKey';

type Friends = Readonly<Record<string, ChatUserInfo>>;

export const RefreshChatMyFriendsAction = createAction<{
  chatUserInfo?: ChatUserInfo;
  removeId?: string;
  clear?: boolean;
}>('RefreshChatMyFriendsAction');

/** A friend without a remark name keeps the one that is known; an empty one clears it. */
const putFriend = (friends: Friends, friend: ChatUserInfo): Friends => ({
  ...friends,
  [friend.id]: { ...friend, remarkName: friend.remarkName ?? friends[friend.id]?.remarkName },
});

/** The friends by chat id. */
export const chatMyFriendsReducer: Reducer<Friends> = (friends = {}, action) => {
  if (!RefreshChatMyFriendsAction.match(action)) return friends;
  const { chatUserInfo, removeId, clear } = action.payload;
  if (clear) return {};
  const present = chatUserInfo ? putFriend(friends, chatUserInfo) : friends;
  return removeId === undefined ? present : withoutKey(present, removeId);
};
