import type { GameReport } from '../../domain/reports/GameReport';
import type { DateRange } from '../../domain/time/DateRange';
import { Report } from '../../ui/report/Report';
import { ReportLines } from './ReportLines';

const income = [
  ['盈利总额', 'totalIncomeMoney'],
  ['有效投注总额', 'totalBettingMoney'],
  ['派彩总额', 'totalWinningMoney'],
] as const;
const offers = ['优惠总额', 'totalOfferMoney'] as const;
const tips = ['小费', 'donateFee'] as const;

interface Props {
  readonly ask: (days: DateRange) => Promise<GameReport>;
  /** Whether the totals include tips for dealers. */
  readonly hasTips?: boolean;
}

/** The member's totals with outside games. */
export const GameTotals = ({ ask, hasTips = false }: Props) => (
  <Report ask={ask}>
    {(totals) => (
      <ReportLines groups={[income, hasTips ? [offers, tips] : [offers]]} totals={totals} />
    )}
  </Report>
);
