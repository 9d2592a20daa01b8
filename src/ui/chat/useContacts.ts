import { useEffect } from 'react';
import { initials } from '../../device/initials/initials';
import { orderFriends, orderGroups } from '../../domain/chat/orderContacts';
import { followNames, listNames } from '../../services/chat/followNames';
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
  const { friends, groups } = useParties();
  const known = useObservable(initials);
  useEffect(followNames, []);

  const keys =
    known.size > 0
      ? known
      : rankByPhone(listNames({ chatMyFriends: friends, chatMyGroups: groups }));
  const getKey = (name: string) => keys.get(name) ?? name;
  return {
    friends: orderFriends(Object.values(friends), getKey, searchText),
    groups: orderGroups(Object.values(groups), getKey, searchText),
  };
};
