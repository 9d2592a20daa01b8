import { askInitials } from '../../device/initials/initials';
import { ChatUserInfo } from '../../domain/chat/ChatUserInfo';
import type { AppState } from '../../store/AppState';
import { listenToState, store } from '../../store/store';

type Parties = Pick<AppState, 'chatMyFriends' | 'chatMyGroups'>;

/** The names by which friends and groups are shown. */
export const listNames = ({ chatMyFriends, chatMyGroups }: Parties) => [
  ...Object.values(chatMyFriends).map((friend) => ChatUserInfo.getDtailName(friend) ?? ''),
  ...Object.values(chatMyGroups).map(({ name }) => name ?? ''),
];

/** Has the initials of friends and groups worked out, also of those who come later. The result ends it. */
export const followNames = () => {
  const ask = () => askInitials(listNames(store.getState()));
  ask();
  const ends = [
    listenToState((state) => state.chatMyFriends, ask),
    listenToState((state) => state.chatMyGroups, ask),
  ];
  return () => {
    for (const end of ends) end();
  };
};
