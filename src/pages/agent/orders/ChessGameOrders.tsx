import type { ChessGameBet } from '../../../domain/games/ChessGameBet';
import { providerCalls } from '../../../services/providers/providerCalls';
import { RecordList } from '../../../ui/list/RecordList';
import type { RecordTexts } from '../../../ui/rows/RecordRow';
import { writeOutcome } from '../../records/shared/writeOutcome';
import { writeStake } from '../../records/shared/writeStake';
import { FriendLists } from '../FriendLists';
import { useFriendFilter } from '../useFriendFilter';

const describeBet = (bet: ChessGameBet): RecordTexts => ({
  caption: `订单号：${bet.id}`,
  time: bet.createTime,
  name: bet.gameTypeName,
  detail: bet.gameLevelName,
  money: writeStake(bet.inputMoney.amount),
  notes: [[bet.userName, writeOutcome(bet.costMoney)]],
});

/** The card games of the agent's friends. */
export const ChessGameOrders = () => {
  const { source, choose } = useFriendFilter();
  return (
    <FriendLists choose={choose} source={source}>
      <RecordList
        fetch={(currentPage, filter) =>
          providerCalls.chess.findInvitedBets({ ...filter, currentPage })
        }
        {...source}
        getKey={JSON.stringify}
        describe={describeBet}
        look="loud"
      />
    </FriendLists>
  );
};
