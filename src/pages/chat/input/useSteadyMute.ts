import { useEffect, useState } from 'react';
import type { Conversation } from '../../../domain/chat/Conversation';
import { useAppState } from '../../../store/useAppState';

/** As long as the groups may take to come anew after a lost connection, in milliseconds. */
const PATIENCE = 5000;

/** Why the member can't write. While a group is gone for a moment it stays as it was, so that nobody loses the keyboard. */
export const useSteadyMute = (
  { relationType, relationId }: Conversation,
  muteText: string | undefined,
) => {
  const isKnown = useAppState(
    ({ chatMyGroups }) => relationType === 'friend' || chatMyGroups[relationId] !== undefined,
  );
  const [steady, setSteady] = useState(muteText);
  if (isKnown && steady !== muteText) setSteady(muteText);
  useEffect(() => {
    if (isKnown) return;
    const timer = setTimeout(() => setSteady(muteText), PATIENCE);
    return () => clearTimeout(timer);
  }, [isKnown, muteText]);
  return steady;
};
