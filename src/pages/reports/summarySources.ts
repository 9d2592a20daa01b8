import { Money } from '../../domain/money/Money';
import type { GameReport } from '../../domain/reports/GameReport';
import type { RedPacketTotals } from '../../domain/reports/RedPacketTotals';
import type { DateRange } from '../../domain/time/DateRange';
import { RedPacketApi } from '../../server/apis/RedPacketApi';
import { SettlementApi } from '../../server/apis/SettlementApi';
import { providerCalls } from '../../services/providers/providerCalls';

/** Parses amounts to thousandths. One invalid amount makes the whole answer invalid. */
const count = <Name extends string>(amounts: Readonly<Record<Name, string>>) =>
  Object.fromEntries(
    Object.entries<string>(amounts).map(([name, amount]) => [name, Money.fromText(amount).cent]),
  ) as Readonly<Record<Name, number>>;

type PlainReport = Omit<GameReport, 'donateFee'>;

const countBets = (report: PlainReport) =>
  count({
    income: report.totalIncomeMoney,
    bets: report.totalBettingMoney,
    payouts: report.totalWinningMoney,
    offers: report.totalOfferMoney,
  });

/** Tips are always an expense, whatever their sign in the answer. */
const countBetsAndTips = (report: GameReport) => ({
  ...countBets(report),
  tips: Math.abs(Money.fromText(report.donateFee).cent),
});

const countPackets = (report: RedPacketTotals) =>
  count({
    sent: report.sendPacketMoney,
    taken: report.receivePacketMoney,
    won: report.totalWinningMoney,
    lost: report.totalLossMoney,
    returned: report.totalReturnMoney,
    rewards: report.systemRewardsMoney,
  });

const { ag, bb, pg, jdb, ibo, chess } = providerCalls;

/** The parts of the summary. Normal red packets and bets with SBO aren't included. */
export const summarySources = {
  async settlement({ startDate, endDate }: DateRange) {
    const report = await SettlementApi.getSettlementReport(startDate, endDate);
    return { ...countBets(report), ...count({ gifts: report.totalGiftMoney }) };
  },
  ag: async (days: DateRange) => countBetsAndTips(await ag.findReport(days)),
  bb: async (days: DateRange) => countBetsAndTips(await bb.findReport(days)),
  pg: async (days: DateRange) => countBetsAndTips(await pg.findReport(days)),
  jdb: async (days: DateRange) => countBetsAndTips(await jdb.findReport(days)),
  thunder: async ({ startDate, endDate }: DateRange) =>
    countPackets(await RedPacketApi.queryReport(startDate, endDate, 'thunder')),
  cattle: async ({ startDate, endDate }: DateRange) =>
    countPackets(await RedPacketApi.queryReport(startDate, endDate, 'cattle')),
  ibo: async (days: DateRange) => countBets(await ibo.findReport(days)),
  chess: async (days: DateRange) => countBets(await chess.findReport(days)),
};
