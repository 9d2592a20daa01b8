import type { LotteryOrder } from '../../domain/orders/LotteryOrder';
import { RouteHelper } from '../../navigation/RouteHelper';
import { LotteryOrderApi } from '../../server/apis/LotteryOrderApi';
import { FilterTabs } from '../../ui/list/FilterTabs';
import { RecordList } from '../../ui/list/RecordList';
import type { RecordTexts } from '../../ui/rows/RecordRow';
import type { TonedText } from '../../ui/rows/Toned';

const states = { FINISH: '已开奖', WAITING: '未开奖', WINNING: '已中奖', CANCEL: '已撤消' };

const describeOutcome = ({ state, awardResult, winningMoney }: LotteryOrder): TonedText => {
  if (state.code !== 1) return { text: state.descrip, tone: 'open' };
  const { code, descrip } = awardResult;
  const amount = winningMoney?.amount ?? '0.00';
  if (code === 1) return { text: `${descrip}，派彩${amount}元`, tone: 'won' };
  if (code === 3) return { text: `${descrip}，退回本金${amount}元`, tone: 'returned' };
  return { text: descrip, tone: 'quiet' };
};

const describeOrder = (order: LotteryOrder): RecordTexts => ({
  caption: `订单号：${order.id}`,
  time: order.createdTime,
  name: order.lotteryName,
  detail: `第${order.expect}期`,
  money: { text: `-${order.totalMoney.amount}元`, tone: 'out' },
  notes: [[order.playMode, describeOutcome(order)]],
});

/** The member's lottery bets by their state. */
export const LotteryOrderPage = () => (
  <FilterTabs labels={states}>
    {(state) => (
      <RecordList
        fetch={(currentPage) =>
          LotteryOrderApi.getLotteryOrderPage({ currentPage, pageSize: 15, state })
        }
        getKey={({ id }) => id}
        describe={describeOrder}
        onOpen={(order) => RouteHelper.pushWidget('LotteryOrderDetail', { order })}
      />
    )}
  </FilterTabs>
);
