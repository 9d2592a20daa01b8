import { requestInitials } from '../../device/initials/initials';
import { ChatUserInfo } from '../../domain/chat/ChatUserInfo';
import type { AppState } from '../../store/AppState';
import { listenToState, store } from '../../store/store';

type Parties = Pick<AppState, 'chatMyFriends' | 'chatMyGroups'>;

/** Returns the displayed names of friends and groups. */
export const listNames = ({ chatMyFriends, chatMyGroups }: Parties) => [
  ...Object.values(chatMyFriends).map((friend) => ChatUserInfo.getDtailName(friend) ?? ''),
  ...Object.values(chatMyGroups).map(({ name }) => name ?? ''),
];

/** Determines the initials of all friends and groups, also of new ones. Returns a function that stops it. */
export const followNames = () => {
  const request = () => requestInitials(listNames(store.getState()));
  request();
  const ends = [
    listenToState((state) => state.chatMyFriends, request),
    listenToState((state) => state.chatMyGroups, request),
  ];
  return () => {
    for (const end of ends) end();
  };
};
