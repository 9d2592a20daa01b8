import { GameTypePage } from '../../ui/page/GameTypePage';
import { ChessGameRecordPage } from './games/ChessGameRecordPage';
import { ProviderBets } from './games/ProviderBets';
import { RedPacketOrderPage } from './games/RedPacketOrderPage';
import { SportsOrderPageIndex } from './games/SportsOrderPageIndex';
import { LotteryOrderPage } from './LotteryOrderPage';

/** The member's bets, by kind of game. */
export const MyOrderIndex = () => (
  <GameTypePage
    contents={{
      lottery: <LotteryOrderPage />,
      redpacket: <RedPacketOrderPage />,
      video: <ProviderBets kind="video" />,
      electronic: <ProviderBets kind="electronic" />,
      chess: <ChessGameRecordPage />,
      sports: <SportsOrderPageIndex />,
    }}
  />
);
