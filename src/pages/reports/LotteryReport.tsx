import { SettlementApi } from '../../server/apis/SettlementApi';
import { Report } from '../../ui/report/Report';
import { ReportLines } from './ReportLines';

const lines = [
  [
    [
      '盈利总额',
      'totalIncomeMoney',
      '盈利总额=投注盈利+优惠+礼金\n（投注盈利=派彩总额-有效投注总额）',
    ],
    ['有效投注总额', 'totalBettingMoney', '有效投注总额=总投注-返现-撤单；'],
    ['派彩总额', 'totalWinningMoney'],
  ],
  [
    ['优惠总额', 'totalOfferMoney'],
    ['礼金总额', 'totalGiftMoney'],
  ],
] as const;

/** The member's totals with lotteries. */
export const LotteryReport = () => (
  <Report ask={({ startDate, endDate }) => SettlementApi.getSettlementReport(startDate, endDate)}>
    {(totals) => <ReportLines groups={lines} totals={totals} />}
  </Report>
);
