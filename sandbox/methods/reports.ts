/*
 * Adds up an account's stakes, winnings, returns and gifts over a range of dates, without
 * cancelled orders.
 */
import { isBetween } from '../state/dates';
import { decimal } from '../state/money';
import { type Methods, member } from './method';

export const reportMethods: Methods = {
  'get.user.settlement.report': member(['startDate', 'endDate'], ({ params, state, account }) => {
    const isWanted = (time: number) => isBetween(time, params.startDate, params.endDate);
    // An order counts on the day it was created, even if it is settled later.
    const orders = state.orders
      .list(account)
      .filter((order) => order.state !== 'cancelled' && isWanted(order.createdTime));
    const sum = (key: 'totalMoney' | 'winningMoney' | 'returnMoney') =>
      orders.reduce((total, order) => total + order[key], 0);
    const gifts = state.ledger
      .list(account)
      .filter(({ kind, time }) => kind === 'CASH_GIFT' && isWanted(time))
      .reduce((total, line) => total + line.change, 0);
    // Income is the member's view: 60 staked, 279 won, 3 returned and no gifts give 279 + 3 + 0 -
    // 60 = 222. It is negative after losses.
    return {
      totalBettingMoney: decimal(sum('totalMoney')),
      totalWinningMoney: decimal(sum('winningMoney')),
      totalOfferMoney: decimal(sum('returnMoney')),
      totalGiftMoney: decimal(gifts),
      totalIncomeMoney: decimal(
        sum('winningMoney') + sum('returnMoney') + gifts - sum('totalMoney'),
      ),
    };
  }),
};
