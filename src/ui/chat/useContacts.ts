import { orderFriends, orderGroups } from '../../domain/chat/orderContacts';
import { initials } from '../../services/chat/initials';
import { useAppState } from '../../store/useAppState';
import { useShared } from '../useShared';

const giveNone = () => '';

/**
 * The member's friends and groups in the order of their initials, or those whose name holds the searched text. Nothing
 * until the initials have come, so that no list changes its order under the finger.
 */
export const useContacts = (searchText = '') => {
  const friends = useAppState(({ chatMyFriends }) => Object.values(chatMyFriends));
  const groups = useAppState(({ chatMyGroups }) => Object.values(chatMyGroups));
  const { value, error } = useShared(initials);
  // Without them the lists stand as the server gave them.
  const getInitials = value ?? (error === undefined ? undefined : giveNone);
  return (
    getInitials && {
      friends: orderFriends(friends, getInitials, searchText),
      groups: orderGroups(groups, getInitials, searchText),
    }
  );
};
