import type { UserBrokerageBettingOrder } from '../../../domain/agent/UserBrokerageBettingOrder';
import { DateRange } from '../../../domain/time/DateRange';
import { UserBrokerageApi } from '../../../server/apis/UserBrokerageApi';
import { FilterTabs } from '../../../ui/list/FilterTabs';
import { RecordList } from '../../../ui/list/RecordList';
import type { RecordTexts } from '../../../ui/rows/RecordRow';
import { writeAward } from '../../records/shared/writeAward';
import { writeStake } from '../../records/shared/writeStake';
import { FriendLists } from '../FriendLists';
import { useFriendFilter } from '../useFriendFilter';

const states = { ALL: '全部', LOSE: '未中奖', WINNING: '已中奖' };

const describeOrder = (order: UserBrokerageBettingOrder): RecordTexts => ({
  caption: `会员名：${order.userName}`,
  time: order.createdTime,
  name: order.lotteryName,
  detail: `${order.expect}期`,
  money: writeStake(order.totalMoney),
  notes: [[order.playMode, writeAward(order, order.winningMoney)]],
});

/** The lottery bets of the agent's friends. */
export const LotteryOrders = () => {
  const { source, choose } = useFriendFilter();
  return (
    <FriendLists choose={choose} source={source}>
      <FilterTabs canSwipe={false} labels={states} onSelect={() => choose()}>
        {(state) => (
          <RecordList
            fetch={(currentPage, { userName, ...days }) =>
              UserBrokerageApi.findSonBrokerageUsersBettingOrders({
                ...DateRange.toTimes(days),
                currentPage,
                userName,
                state,
              })
            }
            {...source}
            getKey={({ id }) => id}
            describe={describeOrder}
          />
        )}
      </FilterTabs>
    </FriendLists>
  );
};
