import { useEffect } from 'react';
import { initials } from '../../device/initials/initials';
import { orderFriends, orderGroups } from '../../domain/chat/orderContacts';
import { followNames, listNames } from '../../services/chat/followNames';
import { useObservable } from '../../store/useObservable';
import { useParties } from './useParties';

/** Sort keys in the phone's own order of names, which is close to the order by pinyin. */
const rankByPhone = (names: readonly string[]) => {
  const sorted = [...names].sort(new Intl.Collator('zh-CN').compare);
  return new Map(sorted.map((name, place) => [name, String(place).padStart(6, '0')]));
};

/**
 * The member's friends and groups sorted by their initials, optionally filtered by name. Until the initials have
 * loaded, the phone's own order is used.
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
