import { useEffect, useState } from 'react';
import { debugLog } from '../../../device/debugLog';
import { chatHistory } from '../../../services/chat/chatHistory';

const logFailure = () => debugLog('used phrases could not be read or kept');

/**
 * Returns the used phrases, the last one first, and a function that adds one. A phrase that is already listed moves to
 * the front only when the list loads again.
 */
export const useUsedPhrases = (type: 'emoji' | 'interestWords') => {
  const [phrases, setPhrases] = useState<readonly string[]>([]);
  useEffect(() => {
    chatHistory
      .findUsedPhrases(type)
      .then((found) => setPhrases((added) => [...new Set([...added, ...found])]), logFailure);
  }, [type]);

  const addPhrase = (phrase: string) => {
    setPhrases((present) => (present.includes(phrase) ? present : [phrase, ...present]));
    chatHistory.saveUsedPhrase(phrase, type).catch(logFailure);
  };

  return [phrases, addPhrase] as const;
};
