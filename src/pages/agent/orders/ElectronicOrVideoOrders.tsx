import type { GameBet } from '../../../domain/games/GameBet';
import { nameGames } from '../../../domain/providers/gameKinds';
import { providerCalls } from '../../../services/providers/providerCalls';
import { FilterTabs } from '../../../ui/list/FilterTabs';
import { RecordList } from '../../../ui/list/RecordList';
import type { RecordTexts } from '../../../ui/rows/RecordRow';
import { describeGameBet } from '../../records/shared/describeGameBet';
import { FriendLists } from '../FriendLists';
import { useFriendFilter } from '../useFriendFilter';

const describeBet = (bet: GameBet): RecordTexts => ({
  ...describeGameBet(bet),
  notes: [['', { text: bet.userName, tone: 'quiet' }]],
});

/** The friends' bets on electronic or live games. All four providers can have either kind. */
export const ElectronicOrVideoOrders = ({ kind }: { readonly kind: 'electronic' | 'video' }) => {
  const { source, choose } = useFriendFilter();
  const labels = {
    ag: nameGames('ag', kind),
    bb: nameGames('bb', kind),
    pg: nameGames('pg', kind),
    jdb: nameGames('jdb', kind),
  };
  return (
    <FriendLists choose={choose} source={source}>
      <FilterTabs labels={labels}>
        {(provider) => (
          <RecordList
            fetch={(currentPage, filter) =>
              providerCalls[provider].findInvitedBets({ ...filter, currentPage }, kind)
            }
            {...source}
            getKey={JSON.stringify}
            describe={describeBet}
            look="loud"
          />
        )}
      </FilterTabs>
    </FriendLists>
  );
};
