/*
 * Answers an agent's requests about invited users, their bets and the commission they bring.
 * Friends and earnings come from state.commissions and orders from state.orders; the methods
 * narrow them by name, period or state and add them up or page through them. Claiming goes through
 * the commissions too, which get the ledger for it. Lists are described by a small function that
 * paginate receives along with the rows.
 */
import { Refusal } from '../protocol/Refusal';
import type { Earning } from '../records/Commissions';
import type { Account } from '../state/Accounts';
import { formatDay, isBetween } from '../state/dates';
import { decimal, money } from '../state/money';
import type { Order } from '../state/Orders';
import type { State } from '../state/State';
import { describeClaim } from './gifts';
import { type Methods, member } from './method';
import { describeState } from './orders';
import { paginate } from './paginate';

/**
 * Returns the user whose invited users are requested. "0" means the agent; others must be the agent's own referrals, at
 * any level.
 */
const findParent = ({ accounts }: State, agent: Account, id: string): Account => {
  // The agent needs no search, so this shortcut comes before the lookup by id.
  if (id === '0') return agent;
  const parent = accounts.all.find((account) => String(account.id) === id);
  // Climbs from the requested user through the agents above until one of them was invited by this
  // agent. If A invited B and B invited C, A may ask for C: the agent of C is B, and the agent of
  // B is A. The climb ends without a match when a user has no agent that can be found.
  for (let user = parent; user; user = accounts.find(user.agent))
    if (parent && user.agent === agent.name) return parent;
  // An unknown id and a user outside the agent's own referrals get the same answer.
  throw new Refusal('invalid_parameter', '好友不存在');
};

/**
 * Adds the plain numbers and formats once at the end, so an empty list gives the decimal of 0.
 */
const add = (earnings: readonly Earning[], key: 'stake' | 'commission') =>
  decimal(earnings.reduce((sum, earning) => sum + earning[key], 0));

/**
 * Shared by the two lists of friends' activity, each of which adds one parameter of its own.
 */
const usersPeriod = ['startTime', 'endTime', 'currentPage', 'userName'] as const;

export const agentMethods: Methods = {
  'statistics.user.brokerage': member([], ({ state: { clock, commissions }, account }) => {
    const friends = commissions.listFriends(account);
    const earnings = commissions.listAll(account);
    const today = formatDay(clock.now());
    // Compares days as text by their beginning. The full day selects that day, and its first 7
    // characters select the month, so this relies on formatDay putting a four-digit year and a
    // two-digit month first.
    const addSince = (period: string) =>
      add(
        earnings.filter(({ time }) => formatDay(time).startsWith(period)),
        'commission',
      );
    return {
      canReceiveBrokerageMoney: decimal(commissions.countClaimable(account)),
      totalBrokerageMoney: add(earnings, 'commission'),
      todayBrokerageMoney: addSince(today),
      lastMonthBrokerageMoney: addSince(today.slice(0, 7)),
      todayUserCount: friends.filter(({ createdTime }) => formatDay(createdTime) === today).length,
      totalUserCount: friends.length,
    };
  }),

  'get.can.receive.brokerage.money': member([], ({ state, account }) =>
    decimal(state.commissions.countClaimable(account)),
  ),

  'receive.brokerage.money': member([], ({ state, account }) =>
    describeClaim(state.commissions.claim(account, state.ledger)),
  ),

  'find.son.brokerage.users': member([...usersPeriod, 'parentId'], ({ params, state, account }) => {
    const { commissions } = state;
    // The parent is checked before anything is listed. An empty user name keeps all friends,
    // because every name includes the empty text.
    const users = commissions
      .listFriends(findParent(state, account, params.parentId))
      .filter(({ name }) => name.includes(params.userName));
    // A user's earnings within the requested period. They serve twice: their stakes make up the
    // user's betting total, and a friend who has at least one counts as active.
    const listValid = (user: Account) =>
      commissions
        .listEarnings(user)
        .filter(({ time }) => isBetween(time, params.startTime, params.endTime));
    const describe = (user: Account) => {
      const friends = commissions.listFriends(user);
      return {
        uid: user.id,
        userName: user.name,
        sonUserCount: friends.length,
        activeUserCount: String(friends.filter((friend) => listValid(friend).length > 0).length),
        totalBettingMoney: add(listValid(user), 'stake'),
      };
    };
    return paginate(users, params, describe, 'listData');
  }),

  'find.son.brokerage.betting.orders': member(
    [...usersPeriod, 'state'],
    ({ params, state, account }) => {
      // A state that is in neither key, such as ALL, gives undefined, and the orders are then not
      // filtered by state.
      const wanted = { LOSE: 'lost', WINNING: 'won' }[params.state];
      // The orders are gathered friend by friend, so the joined list must be sorted to put the
      // newest first across all friends.
      const orders = state.commissions
        .listFriends(account)
        .filter(({ name }) => name.includes(params.userName))
        .flatMap((user) => state.orders.list(user))
        .filter(({ createdTime }) => isBetween(createdTime, params.startTime, params.endTime))
        .filter((order) => !wanted || order.state === wanted)
        .sort((one, other) => other.createdTime - one.createdTime);
      // The fields of describeState are spread last and would replace a field of the same name
      // above them.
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
        state.commissions
          .listAll(account)
          .filter(({ time }) => isBetween(time, params.startTime, params.endTime)),
        params,
        ({ user, game, expect, playMode, stake, commission }) => ({
          bettingUserName: user.name,
          lotteryName: game,
          expect,
          playMode,
          totalBettingMoney: money(stake),
          brokerageMoney: money(commission),
        }),
        'listData',
      ),
  ),
};
