/*
 * Lists bets for a range of days that the member can change in the list's header. The range is the
 * list's `filter`, and the list hands it back to be merged with the page number into one request.
 * As `Bet` can be any type, no id can be counted on, and a bet's whole JSON serves as its key.
 */
import { useState } from 'react';
import type { PageResult } from '../../../domain/paging/PageResult';
import type { PageNumber } from '../../../domain/paging/Paginator';
import { DateRange } from '../../../domain/time/DateRange';
import { RecordList } from '../../../ui/list/RecordList';
import { DateRangePick } from '../../../ui/pickers/DateRangePick';
import type { RecordTexts } from '../../../ui/rows/RecordRow';
import { useToday } from '../../../ui/useToday';

interface Props<Bet> {
  readonly fetch: (request: DateRange & { currentPage: PageNumber }) => Promise<PageResult<Bet>>;
  readonly describe: (bet: Bet) => RecordTexts;
}

/** The bets of a range of days, by default today. */
export const DatedBets = <Bet,>({ fetch, describe }: Props<Bet>) => {
  const today = useToday();
  // The initializer runs once, so a chosen range stays when `today` changes later.
  const [days, setDays] = useState(() => DateRange.ofToday(today));
  return (
    <RecordList
      fetch={(currentPage, range) => fetch({ currentPage, ...range })}
      filter={days}
      getKey={JSON.stringify}
      describe={describe}
      header={<DateRangePick {...days} callback={setDays} />}
      look="loud"
    />
  );
};
