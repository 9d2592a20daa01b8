/*
 * Lists the bets under one tab per state, and opens a bet by handing its whole order to the detail
 * page, which can then show it without a request. Two event counts feed the list's `filter`, which
 * is how a changed bet or a new result makes the list load again.
 */
import type { LotteryOrder } from '../../domain/orders/LotteryOrder';
import { RouteHelper } from '../../navigation/RouteHelper';
import { LotteryOrderApi } from '../../server/apis/LotteryOrderApi';
import { BetsChangedEvent } from '../../store/events/BetsChangedEvent';
import { BetsDrawnEvent } from '../../store/events/BetsDrawnEvent';
import { useEventCount } from '../../store/useEventCount';
import { FilterTabs } from '../../ui/list/FilterTabs';
import { RecordList } from '../../ui/list/RecordList';
import type { RecordTexts } from '../../ui/rows/RecordRow';
import { writeAward } from './shared/writeAward';
import { writeStake } from './shared/writeStake';

/**
 * The keys are sent to the server as `state`. WAITING is also compared by name in the `filter`
 * below, so both places must change together.
 */
const states = { FINISH: '已开奖', WAITING: '未开奖', WINNING: '已中奖', CANCEL: '已撤消' };

const describeOrder = (order: LotteryOrder): RecordTexts => ({
  caption: `订单号：${order.id}`,
  time: order.createdTime,
  name: order.lotteryName,
  detail: `第${order.expect}期`,
  money: writeStake(order.totalMoney),
  notes: [[order.playMode, writeAward(order, order.winningMoney)]],
});

/** The member's lottery bets by state. */
export const LotteryOrderPage = () => {
  const changes = useEventCount(BetsChangedEvent);
  // Kept apart from `changes` because only one tab needs it. As counts only grow, their sum moves
  // when either does: 2 + 3 becomes 2 + 4 after a result.
  const results = useEventCount(BetsDrawnEvent);
  return (
    <FilterTabs labels={states}>
      {(state) => (
        <RecordList
          fetch={(currentPage) =>
            LotteryOrderApi.getLotteryOrderPage({ currentPage, pageSize: 15, state })
          }
          // A reload returns to the first page. After a result, only the open bets are wrong.
          filter={state === 'WAITING' ? changes + results : changes}
          getKey={({ id }) => id}
          keepsRows
          describe={describeOrder}
          onOpen={(order) => RouteHelper.pushWidget('LotteryOrderDetail', { order })}
        />
      )}
    </FilterTabs>
  );
};
