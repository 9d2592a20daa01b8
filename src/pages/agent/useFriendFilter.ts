import { useState } from 'react';
import { DateRange } from '../../domain/time/DateRange';
import { useToday } from '../../ui/useToday';

/**
 * The filter of a list of friends: a name and a range of days, by default this month. Every choice reloads the list,
 * even an unchanged one.
 */
export const useFriendFilter = (startDate?: string) => {
  const today = useToday();
  const [source, setSource] = useState(() => {
    const month = DateRange.ofMonth(today);
    return {
      filter: { ...month, startDate: startDate ?? month.startDate, userName: '', choices: 0 },
      keepsRows: false,
    };
  });

  return {
    source,
    /** With `keepsRows`, the previous rows stay visible until the new ones arrive. */
    choose: (changes: Partial<DateRange & { userName: string }> = {}, keepsRows = false) =>
      setSource(({ filter }) => ({
        filter: { ...filter, ...changes, choices: filter.choices + 1 },
        keepsRows,
      })),
  };
};
