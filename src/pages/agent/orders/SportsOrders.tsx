import type { IboBet } from '../../../domain/games/IboBet';
import type { SboBet } from '../../../domain/games/SboBet';
import { nameGames } from '../../../domain/providers/gameKinds';
import { providerCalls } from '../../../services/providers/providerCalls';
import { FilterTabs } from '../../../ui/list/FilterTabs';
import { RecordList } from '../../../ui/list/RecordList';
import type { RecordTexts } from '../../../ui/rows/RecordRow';
import { describeIboBet } from '../../records/shared/describeIboBet';
import { describeSboBet } from '../../records/shared/describeSboBet';
import { FriendLists } from '../FriendLists';
import { useFriendFilter } from '../useFriendFilter';

const odds: Readonly<Record<string, string>> = { H: '香 港', M: '馬來', I: '印 尼', E: '歐洲' };

const describeMatch = (bet: IboBet): RecordTexts => ({
  ...describeIboBet(bet),
  name: `${bet.gameName}(${odds[bet.odds] ?? bet.odds})`,
  notes: [[bet.wtype, { text: bet.username, tone: 'quiet' }]],
});

const describeRound = (bet: SboBet): RecordTexts => ({
  ...describeSboBet(bet),
  name: `${bet.gameName}(${bet.round})`,
  notes: [[bet.round, { text: bet.username, tone: 'quiet' }]],
});

const labels = { ibo: nameGames('ibo', 'sports'), sbo: nameGames('sbo', 'sports') };

/** The sports bets of the agent's friends. */
export const SportsOrders = () => {
  const { source, choose } = useFriendFilter();
  const list = { ...source, getKey: JSON.stringify, look: 'loud' } as const;
  return (
    <FriendLists choose={choose} source={source}>
      <FilterTabs canSwipe={false} labels={labels}>
        {(provider) =>
          provider === 'ibo' ? (
            <RecordList
              fetch={(currentPage, filter) =>
                providerCalls.ibo.findInvitedBets({ ...filter, currentPage })
              }
              {...list}
              describe={describeMatch}
            />
          ) : (
            <RecordList
              fetch={(currentPage, filter) =>
                providerCalls.sbo.findInvitedBets({ ...filter, currentPage })
              }
              {...list}
              describe={describeRound}
            />
          )
        }
      </FilterTabs>
    </FriendLists>
  );
};
