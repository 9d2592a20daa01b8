/*
 * Reports an account's balance and savings and moves money between them. The balance and its log
 * settle orders before reading, while the savings figures are built from the savings ledger by
 * kind and period. A transfer makes two changes of equal size and opposite sign, one on each side,
 * after its checks have passed.
 */
import { Refusal } from '../protocol/Refusal';
import { checkDynamicCode } from '../state/Accounts';
import { formatDay, isBetween } from '../state/dates';
import { type LedgerLine, ledgerKinds } from '../state/Ledger';
import { decimal, money, readAmount } from '../state/money';
import { interestRate } from '../state/Savings';
import { type MemberCall, type Methods, member } from './method';
import { paginate } from './paginate';

/**
 * Serves the lines of both ledgers. A line without an order uses its own id as the order id.
 */
const describeLine = (line: LedgerLine) => ({
  id: line.id,
  orderId: line.orderId || line.id,
  changeMoney: money(line.change),
  currentMoney: money(line.balance),
  createdTime: line.time,
  remark: line.remark,
  logType: ledgerKinds[line.kind],
});

const DAY = 86_400_000;
type Period = readonly [first: number, last: number];
/** The first and last day of each period in the savings ledger, in days ago. */
const periods = { today: [0, 0], yesterday: [1, 1], sevenDays: [6, 0] } as const;

/** Lists the savings ledger of a period. An empty kind means all. */
const listSavings = ({ state, account }: MemberCall, kind: string, period: Period) => {
  // Turns days ago into day texts, the older one first. For sevenDays, [6, 0] becomes the day six
  // days back and today, which makes seven days as both ends count.
  const [first = '', last = ''] = period.map((days) => formatDay(state.clock.now() - days * DAY));
  return state.savings
    .list(account)
    .filter((line) => (!kind || line.kind === kind) && isBetween(line.time, first, last));
};

const sumProfit = (call: MemberCall, period: Period) =>
  decimal(listSavings(call, 'YEB_PROFIT', period).reduce((sum, { change }) => sum + change, 0));

const transfersADay = 3;
/**
 * Counts today's outgoing lines in the savings ledger, so there is no counter to reset at
 * midnight. After two transfers one is left, and the result stays at 0 from the third on.
 */
const countTransfersLeft = (call: MemberCall) =>
  Math.max(0, transfersADay - listSavings(call, 'YEB_TRANSFER_OUT', periods.today).length);

export const balanceMethods: Methods = {
  'get.balance': member([], ({ state, account }) => {
    // Must run before the balance is read, or the answer would lack the changes made by settling.
    state.orders.settle();
    return money(account.balance);
  }),

  'get.balance.logs': member(
    ['currentPage', 'pageSize', 'logType', 'startTime?', 'endTime?'],
    ({ params, state, account }) => {
      const { logType, startTime, endTime } = params;
      // ALL is not a kind of its own, so it is let through separately. An unknown kind is refused
      // rather than answered with an empty list.
      if (logType !== 'ALL' && !(logType in ledgerKinds))
        throw new Refusal('invalid_parameter', `参数错误：${logType}`);
      state.orders.settle();
      // Without a start time the period isn't checked at all, even if an end time is given.
      const lines = state.ledger
        .list(account)
        .filter(({ kind }) => logType === 'ALL' || kind === logType)
        .filter(({ time }) => !startTime || isBetween(time, startTime, endTime));
      return paginate(lines, params, describeLine);
    },
  ),

  'get.yeb.config': member([], (call) => ({
    todayProfit: sumProfit(call, periods.today),
    sevenDaysProfit: sumProfit(call, periods.sevenDays),
    lastTransferTimesDaily: countTransfersLeft(call),
    // Read last, since listing the ledger pays the interest due.
    balance: decimal(call.account.savings),
    yearFixedRate: interestRate,
    disableProfit: false,
    introduction: `余额宝按日计息，每天可转出${transfersADay}次。`,
  })),

  'yeb.transfer.in': member(['money', 'googleCode'], ({ params, state, account }) => {
    // The code and the amount are checked before any money moves. The balance is charged first, so
    // if that change throws, the savings gain nothing.
    checkDynamicCode(account, params.googleCode);
    const amount = readAmount(params.money);
    state.ledger.change(account, -amount, 'OTHER', '转入余额宝');
    state.savings.change(account, amount, 'YEB_TRANSFER_IN', '余额转入');
    return true;
  }),

  'yeb.transfer.out': member(['money', 'googleCode'], (call) => {
    const { params, state, account } = call;
    checkDynamicCode(account, params.googleCode);
    const amount = readAmount(params.money);
    // Must come before the changes below, since the transfer itself adds a line to the count.
    if (!countTransfersLeft(call)) throw new Refusal('limit_reached', '今天的转出次数已用完');
    // The savings are charged first here, so a throw leaves the balance as it was. The kind must
    // stay YEB_TRANSFER_OUT, because countTransfersLeft looks for it.
    state.savings.change(account, -amount, 'YEB_TRANSFER_OUT', '转出到余额');
    state.ledger.change(account, amount, 'OTHER', '余额宝转出');
    return true;
  }),

  'yeb.find.log.page': member(['currentPage', 'pageSize', 'logType', 'timelineType'], (call) => {
    const { logType, timelineType } = call.params;
    // Searches the table's own entries, so a name other than today, yesterday and sevenDays gives
    // undefined and is refused.
    const period = Object.entries(periods).find(([name]) => name === timelineType)?.[1];
    if (!period) throw new Refusal('invalid_parameter', `参数错误：${timelineType}`);
    return paginate(listSavings(call, logType, period), call.params, describeLine);
  }),
};
