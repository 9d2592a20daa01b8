import { usePage } from '../../navigation/PageContext';
import { providerCalls } from '../../services/providers/providerCalls';
import { useAppState } from '../../store/useAppState';
import { ErrorPage } from '../../ui/page/ErrorPage';
import { GameTypePage } from '../../ui/page/GameTypePage';
import { GameTotals } from './GameTotals';
import { LotteryReport } from './LotteryReport';
import { ProviderReports } from './ProviderReports';
import { RedPacketReport } from './RedPacketReport';
import { SummaryReport } from './SummaryReport';

/** The member's totals for a range of days, in all and for each kind of game. */
export const UserReportIndex = () => {
  const { close } = usePage<'UserReportIndex'>();
  const isOpen = useAppState((state) => state.showUserReport);
  return (
    <GameTypePage
      contents={{
        summary: <SummaryReport />,
        lottery: <LotteryReport />,
        redpacket: <RedPacketReport />,
        video: <ProviderReports kind="video" />,
        electronic: <ProviderReports kind="electronic" />,
        chess: <GameTotals ask={providerCalls.chess.findReport} />,
        sports: <ProviderReports kind="sports" />,
      }}
      notice={
        isOpen ? undefined : (
          <ErrorPage text="个人报表暂时不可用" buttonText="返回" callBack={close} />
        )
      }
    />
  );
};
