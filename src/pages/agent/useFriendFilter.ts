import { useState } from 'react';
import { DateRange } from '../../domain/time/DateRange';

/**
 * What a list of friends is narrowed to: a name and some days, at first those of this month. Each choice loads the list
 * once, also one that changes nothing.
 */
export const useFriendFilter = (startDate?: string) => {
  const [source, setSource] = useState(() => {
    const month = DateRange.ofMonth(new Date());
    return {
      filter: { ...month, startDate: startDate ?? month.startDate, userName: '', choices: 0 },
      keepsRows: false,
    };
  });

  return {
    /** For the list. */
    source,

    choose: (changes: Partial<DateRange & { userName: string }> = {}, keepsRows = false) =>
      setSource(({ filter }) => ({
        filter: { ...filter, ...changes, choices: filter.choices + 1 },
        keepsRows,
      })),
  };
};
