import { redPacketKinds } from '../../domain/chat/RedPacketKind';
import { RedPacketApi } from '../../server/apis/RedPacketApi';
import { FilterTabs } from '../../ui/list/FilterTabs';
import { Report } from '../../ui/report/Report';
import { ReportLines } from './ReportLines';

const { cattle, thunder, normal } = redPacketKinds;

const income = ['盈利总额', 'totalIncomeMoney'] as const;
const sent = ['发包总额', 'sendPacketMoney'] as const;
const taken = ['抢包总额', 'receivePacketMoney'] as const;
const won = ['获赔总额', 'totalWinningMoney'] as const;
const lost = ['赔付总额', 'totalLossMoney'] as const;
const returned = ['红包退回总额', 'totalReturnMoney'] as const;
const rewards = ['系统奖励总额', 'systemRewardsMoney'] as const;

const lines = {
  cattle: [[income], [won, lost], [rewards]],
  thunder: [[income], [sent, taken], [won, lost], [returned, rewards]],
  normal: [[income], [sent, taken], [returned]],
};

/** The member's totals with red packets, by kind. */
export const RedPacketReport = () => (
  <FilterTabs labels={{ cattle, thunder, normal }}>
    {(kind) => (
      <Report ask={({ startDate, endDate }) => RedPacketApi.queryReport(startDate, endDate, kind)}>
        {(totals) => <ReportLines groups={lines[kind]} totals={totals} />}
      </Report>
    )}
  </FilterTabs>
);
