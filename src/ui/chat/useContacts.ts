import { useEffect } from 'react';
import { askInitials, initials } from '../../device/initials/initials';
import { ChatUserInfo } from '../../domain/chat/ChatUserInfo';
import { orderFriends, orderGroups } from '../../domain/chat/orderContacts';
import { useObservable } from '../../store/useObservable';
import { useParties } from './useParties';

/** The phone's own order of names, which hardly differs, as keys to sort by. */
const rankByPhone = (names: readonly string[]) => {
  const sorted = [...names].sort(new Intl.Collator('zh-CN').compare);
  return new Map(sorted.map((name, place) => [name, String(place).padStart(6, '0')]));
};

/**
 * The member's friends and groups in the order of their initials, or those whose name holds the searched text. Until
 * the first initials come, the phone orders them, so that nobody waits.
 */
export const useContacts = (searchText = '') => {
  const parties = useParties();
  const friends = Object.values(parties.friends);
  const groups = Object.values(parties.groups);
  const known = useObservable(initials);
  const names = [...friends.map(ChatUserInfo.getDtailName), ...groups.map(({ name }) => name)].map(
    (name) => name ?? '',
  );
  useEffect(() => askInitials(names), [names]);

  const keys = names.some((name) => known.has(name)) ? known : rankByPhone(names);
  const getKey = (name: string) => keys.get(name) ?? name;
  return {
    friends: orderFriends(friends, getKey, searchText),
    groups: orderGroups(groups, getKey, searchText),
  };
};
