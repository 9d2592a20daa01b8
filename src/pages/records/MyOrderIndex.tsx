import { ErrorPage } from '../../ui/page/ErrorPage';
import { GameTypePage } from '../../ui/page/GameTypePage';
import { LotteryOrderPage } from './LotteryOrderPage';

const unbuilt = <ErrorPage text="此功能正在建设中" />;

/** The member's bets in games of every kind. */
export const MyOrderIndex = () => (
  <GameTypePage
    contents={{
      lottery: <LotteryOrderPage />,
      redpacket: unbuilt,
      video: unbuilt,
      electronic: unbuilt,
      chess: unbuilt,
      sports: unbuilt,
    }}
  />
);
