import { useState } from 'react';
import { unknownFriends } from '../../store/slices/chatMyFriends';
import { unknownGroups } from '../../store/slices/chatMyGroups';
import { useAppState } from '../../store/useAppState';

/** Returns the last known value while the present one is unknown. */
const useKnown = <T>(present: T, unknown: T): T => {
  const [known, setKnown] = useState(present);
  if (present === unknown) return known;
  if (present !== known) setKnown(present);
  return present;
};

/**
 * The friends and groups by their ids. The server resends them after each connection. Until then the previous ones
 * stay, so that lists don't flicker.
 */
export const useParties = () => {
  const friends = useKnown(
    useAppState((state) => state.chatMyFriends),
    unknownFriends,
  );
  const groups = useKnown(
    useAppState((state) => state.chatMyGroups),
    unknownGroups,
  );
  return { friends, groups, isKnown: friends !== unknownFriends && groups !== unknownGroups };
};
