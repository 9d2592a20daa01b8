/*
 * Lists the plans in a single list without tabs, and its rows can't be opened. The count of bet
 * changes serves as the list's `filter`, so each such event loads it again, while `keepsRows` is
 * set as in the list of single bets.
 */
import type { TraceOrder } from '../../domain/orders/TraceOrder';
import { LotteryOrderApi } from '../../server/apis/LotteryOrderApi';
import { BetsChangedEvent } from '../../store/events/BetsChangedEvent';
import { useEventCount } from '../../store/useEventCount';
import { RecordList } from '../../ui/list/RecordList';
import { Page } from '../../ui/page/Page';
import type { RecordTexts } from '../../ui/rows/RecordRow';
import { writeStake } from './shared/writeStake';

/**
 * Codes 2 to 4 count as won and 5 is quiet. Anything else, such as 1 or 6, is out.
 */
const findTone = ({ code }: TraceOrder['state']) => {
  if (code === 5) return 'quiet';
  return code >= 2 && code <= 4 ? 'won' : 'out';
};

/**
 * A plan without a `traceNumber` is written as 共0期. The second note takes its text from the
 * server's state and only its tone from `findTone`.
 */
const describePlan = (plan: TraceOrder): RecordTexts => ({
  caption: `订单号：${plan.id}`,
  time: plan.createdTime,
  name: plan.lotteryName,
  detail: `共${plan.traceNumber ?? 0}期`,
  money: writeStake(plan.totalTraceMoney),
  notes: [
    [`从 ${plan.startExpect} 期追至 ${plan.expect} 期`],
    [plan.playMode, { text: plan.state.descrip, tone: findTone(plan.state) }],
  ],
});

/** The member's plans over several draws. */
export const TraceOrderRecord = () => {
  const changes = useEventCount(BetsChangedEvent);
  return (
    <Page>
      <RecordList
        fetch={(currentPage) => LotteryOrderApi.getTraceOrderPage({ currentPage, pageSize: 15 })}
        filter={changes}
        getKey={({ id }) => id}
        keepsRows
        describe={describePlan}
      />
    </Page>
  );
};
