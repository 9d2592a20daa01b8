import { useState } from 'react';
import { unknownFriends } from '../../store/slices/chatMyFriends';
import { unknownGroups } from '../../store/slices/chatMyGroups';
import { useAppState } from '../../store/useAppState';

/** Holds on to the last known value while the present one is unknown. */
const useKnown = <T>(present: T, unknown: T): T => {
  const [known, setKnown] = useState(present);
  if (present === unknown) return known;
  if (present !== known) setKnown(present);
  return present;
};

/**
 * The friends and groups by their ids. With each new connection the server names them anew; until then those from before
 * stay in view, so that no list goes and comes back under the finger.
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
