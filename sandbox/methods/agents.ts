import type { Account } from '../state/Accounts';
import { formatDay, isBetween } from '../state/dates';
import { decimal, money } from '../state/money';
import type { Order } from '../state/Orders';
import type { State } from '../state/State';
import { claimGift } from './gifts';
import { type Methods, member } from './method';
import { describeState } from './orders';
import { paginate } from './paginate';

interface Period {
  readonly startTime: string;
  readonly endTime: string;
}

/** Those whom the agent has invited. */
export const listInvited = (state: State, agent: Account | undefined) =>
  state.accounts.all.filter((account) => agent && account.agent === agent.name);

/** Bets of those whom the agent has invited, newest first. */
const listOrders = (state: State, agent: Account, { startTime, endTime }: Period, name = '') =>
  listInvited(state, agent)
    .filter((user) => user.name.includes(name))
    .flatMap((user) => state.orders.list(user))
    .filter(({ createdTime }) => isBetween(createdTime, startTime, endTime))
    .sort((one, other) => other.createdTime - one.createdTime);

const sumBets = (orders: readonly Order[]) =>
  decimal(orders.reduce((sum, order) => sum + order.totalMoney, 0));

const usersPeriod = ['startTime', 'endTime', 'currentPage', 'userName'] as const;

export const agentMethods: Methods = {
  'statistics.user.brokerage': member([], ({ state, account }) => {
    const invited = listInvited(state, account);
    const today = formatDay(state.clock.now());
    const claimable = decimal(account.gifts.commission);
    return {
      canReceiveBrokerageMoney: claimable,
      totalBrokerageMoney: claimable,
      todayBrokerageMoney: claimable,
      lastMonthBrokerageMoney: claimable,
      todayUserCount: invited.filter(({ createdTime }) => formatDay(createdTime) === today).length,
      totalUserCount: invited.length,
    };
  }),

  'get.can.receive.brokerage.money': member([], ({ account }) => decimal(account.gifts.commission)),

  'receive.brokerage.money': member([], ({ state, account }) =>
    claimGift(state, account, 'commission', '推荐礼金', 'RECOMMEND_USER_CASH_GIFT'),
  ),

  'find.son.brokerage.users': member([...usersPeriod, 'parentId'], ({ params, state, account }) => {
    const parent =
      params.parentId === '0'
        ? account
        : listInvited(state, account).find(({ id }) => String(id) === params.parentId);
    const users = listInvited(state, parent).filter(({ name }) => name.includes(params.userName));
    const describe = (user: Account) => ({
      uid: user.id,
      userName: user.name,
      sonUserCount: listInvited(state, user).length,
      activeUserCount: String(listInvited(state, user).length),
      totalBettingMoney: sumBets(
        state.orders
          .list(user)
          .filter((order) => isBetween(order.createdTime, params.startTime, params.endTime)),
      ),
    });
    return paginate(users, params, describe, 'listData');
  }),

  'find.son.brokerage.betting.orders': member(
    [...usersPeriod, 'state'],
    ({ params, state, account }) => {
      const wanted = { LOSE: 'lost', WINNING: 'won' }[params.state];
      const orders = listOrders(state, account, params, params.userName).filter(
        (order) => !wanted || order.state === wanted,
      );
      const describe = (order: Order) => ({
        id: String(order.id),
        userName: order.account.name,
        createdTime: order.createdTime,
        lotteryName: order.draw.lottery.name,
        expect: order.draw.expect,
        totalMoney: decimal(order.totalMoney),
        playMode: order.playMode,
        winningMoney: decimal(order.winningMoney),
        ...describeState(order),
      });
      return paginate(orders, params, describe, 'listData');
    },
  ),

  'find.user.brokerage.log': member(
    ['currentPage', 'pageSize', 'startTime', 'endTime'],
    ({ params, state, account }) =>
      paginate(
        listOrders(state, account, params),
        params,
        (order) => ({
          bettingUserName: order.account.name,
          lotteryName: order.draw.lottery.name,
          expect: order.draw.expect,
          playMode: order.playMode,
          totalBettingMoney: money(order.totalMoney),
          brokerageMoney: money(Math.floor(order.totalMoney / 200)),
        }),
        'listData',
      ),
  ),
};
