import { useEffect } from 'react';
import { askInitials, initials } from '../../../device/initials/initials';
import { useObservable } from '../../../store/useObservable';

const compareTexts = (one: string, other: string) => (one < other ? -1 : Number(one > other));

/** The phone's own order of Chinese names hardly differs: it stands in until the first initials come. */
const compareByPhone = new Intl.Collator('zh-CN').compare;

/** Puts people or groups in the order of the initials of their names. */
export const useByInitials = <T>(
  all: readonly T[],
  getName: (one: T) => string | undefined,
): readonly T[] => {
  const known = useObservable(initials);
  const named = all.map((one) => ({ one, name: getName(one) ?? '' }));
  useEffect(() => askInitials(named.map(({ name }) => name)), [named]);

  if (!named.some(({ name }) => known.has(name)))
    return [...named]
      .sort((first, second) => compareByPhone(first.name, second.name))
      .map(({ one }) => one);
  return named
    .map(({ one, name }) => ({ one, key: known.get(name) ?? name }))
    .sort((first, second) => compareTexts(first.key, second.key))
    .map(({ one }) => one);
};
