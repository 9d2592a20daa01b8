import { GameTypePage } from '../../ui/page/GameTypePage';
import { ChessGameOrders } from './orders/ChessGameOrders';
import { ElectronicOrVideoOrders } from './orders/ElectronicOrVideoOrders';
import { LotteryOrders } from './orders/LotteryOrders';
import { RedPacketOrders } from './orders/RedPacketOrders';
import { SportsOrders } from './orders/SportsOrders';

/** The bets of the agent's friends, by kind of game. */
export const FriendOrderIndex = () => (
  <GameTypePage
    contents={{
      lottery: <LotteryOrders />,
      redpacket: <RedPacketOrders />,
      video: <ElectronicOrVideoOrders kind="video" />,
      electronic: <ElectronicOrVideoOrders kind="electronic" />,
      chess: <ChessGameOrders />,
      sports: <SportsOrders />,
    }}
  />
);
