import { type ReactNode, useState } from 'react';
import { DateRange } from '../../domain/time/DateRange';
import { Loaded } from '../page/Loaded';
import { useLoad } from '../useLoad';
import { useToday } from '../useToday';
import { ReportFrame } from './ReportFrame';

interface Props<Totals> {
  readonly ask: (days: DateRange) => Promise<Totals>;
  /** Rows of `TableLine`, with a `LineSection` for each group. */
  readonly children: (totals: Totals) => ReactNode;
}

/** The user's totals for a range of days, by default today. */
export const Report = <Totals,>({ ask, children }: Props<Totals>) => {
  const today = useToday();
  const [days, setDays] = useState(() => DateRange.ofToday(today));
  const totals = useLoad(() => ask(days), days);
  return (
    <ReportFrame {...days} callback={setDays} isLoading={totals.isLoading}>
      <Loaded load={totals}>{children}</Loaded>
    </ReportFrame>
  );
};
