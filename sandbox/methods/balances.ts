import { Refusal } from '../protocol/Refusal';
import { checkDynamicCode } from '../state/Accounts';
import { formatDay, isBetween } from '../state/dates';
import { type LedgerLine, ledgerKinds } from '../state/Ledger';
import { decimal, money, readAmount } from '../state/money';
import { type Methods, member } from './method';
import { paginate } from './paginate';

const describeLine = (line: LedgerLine) => ({
  id: line.id,
  orderId: line.orderId,
  changeMoney: money(line.change),
  currentMoney: money(line.balance),
  createdTime: line.time,
  remark: line.remark,
  logType: ledgerKinds[line.kind],
});

const DAY = 86_400_000;
/** How many days back each period of the savings ledger begins and ends. */
const periods: Readonly<Record<string, readonly [first: number, last: number]>> = {
  today: [0, 0],
  yesterday: [1, 1],
  sevenDays: [6, 0],
};

const transfersADay = 3;

export const balanceMethods: Methods = {
  'get.balance': member([], ({ state, account }) => {
    state.orders.settle();
    return money(account.balance);
  }),

  'get.balance.logs': member(
    ['currentPage', 'pageSize', 'logType', 'startTime?', 'endTime?'],
    ({ params, state, account }) => {
      const { logType, startTime, endTime } = params;
      if (logType !== 'ALL' && !(logType in ledgerKinds))
        throw new Refusal('invalid_parameter', `参数错误：${logType}`);
      state.orders.settle();
      const lines = state.ledger
        .list(account)
        .filter(({ kind }) => logType === 'ALL' || kind === logType)
        .filter(({ time }) => !startTime || isBetween(time, startTime, endTime));
      return paginate(lines, params, describeLine);
    },
  ),

  'get.yeb.config': member([], ({ state, account }) => {
    const now = state.clock.now();
    const today = formatDay(now);
    const lines = state.savings.list(account);
    const done = lines.filter(
      ({ kind, time }) => kind === 'YEB_TRANSFER_OUT' && formatDay(time) === today,
    );
    const sumProfit = (first: string) =>
      decimal(
        lines
          .filter(({ kind, time }) => kind === 'YEB_PROFIT' && isBetween(time, first, today))
          .reduce((sum, { change }) => sum + change, 0),
      );
    return {
      balance: decimal(account.savings),
      todayProfit: sumProfit(today),
      sevenDaysProfit: sumProfit(formatDay(now - 6 * DAY)),
      yearFixedRate: 3.5,
      disableProfit: false,
      introduction: '余额宝按日计息，每天可转出三次。',
      lastTransferTimesDaily: Math.max(0, transfersADay - done.length),
    };
  }),

  'yeb.transfer.in': member(['money', 'googleCode'], ({ params, state, account }) => {
    checkDynamicCode(account, params.googleCode);
    const amount = readAmount(params.money);
    state.ledger.change(account, -amount, 'OTHER', '转入余额宝');
    state.savings.change(account, amount, 'YEB_TRANSFER_IN', '余额转入');
    return true;
  }),

  'yeb.transfer.out': member(['money', 'googleCode'], ({ params, state, account }) => {
    checkDynamicCode(account, params.googleCode);
    const amount = readAmount(params.money);
    state.savings.change(account, -amount, 'YEB_TRANSFER_OUT', '转出到余额');
    state.ledger.change(account, amount, 'OTHER', '余额宝转出');
    return true;
  }),

  'yeb.find.log.page': member(
    ['currentPage', 'pageSize', 'logType', 'timelineType'],
    ({ params, state, account }) => {
      const period = periods[params.timelineType];
      if (!period) throw new Refusal('invalid_parameter', `参数错误：${params.timelineType}`);
      const [first, last] = period.map((days) => formatDay(state.clock.now() - days * DAY));
      const lines = state.savings
        .list(account)
        .filter(({ kind }) => !params.logType || kind === params.logType)
        .filter(({ time }) => isBetween(time, first ?? '', last ?? ''));
      return paginate(lines, params, describeLine);
    },
  ),
};
