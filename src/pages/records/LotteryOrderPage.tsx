import { useState } from 'react';
import type { LotteryOrder } from '../../domain/orders/LotteryOrder';
import { RouteHelper } from '../../navigation/RouteHelper';
import { LotteryOrderApi } from '../../server/apis/LotteryOrderApi';
import { BetsChangedEvent } from '../../store/events/BetsChangedEvent';
import { useEvent } from '../../store/useEvent';
import { FilterTabs } from '../../ui/list/FilterTabs';
import { RecordList } from '../../ui/list/RecordList';
import type { RecordTexts } from '../../ui/rows/RecordRow';
import { writeAward } from './shared/writeAward';
import { writeStake } from './shared/writeStake';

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
  /** Changing the number reloads the list. */
  const [round, setRound] = useState(0);
  useEvent(BetsChangedEvent, () => setRound(round + 1));
  return (
    <FilterTabs labels={states}>
      {(state) => (
        <RecordList
          fetch={(currentPage) =>
            LotteryOrderApi.getLotteryOrderPage({ currentPage, pageSize: 15, state })
          }
          filter={round}
          getKey={({ id }) => id}
          keepsRows
          describe={describeOrder}
          onOpen={(order) => RouteHelper.pushWidget('LotteryOrderDetail', { order })}
        />
      )}
    </FilterTabs>
  );
};
