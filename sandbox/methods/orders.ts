/*
 * Answers the calls around lottery orders: the priced play modes, placing, listing, showing and
 * cancelling. A new order's JSON text is parsed and turned into wagers by `readWager`, and
 * `state.orders` then takes them for the member. In the other direction, `describeOrder`
 * translates a stored order into the client's format, for lists and single orders alike. Except
 * for the play modes, the calls require a login.
 */
import { parseJson } from '../../src/domain/json/parseJson';
import { asList } from '../../src/domain/json/read';
import { priceCatalogue } from '../betting/priceCatalogue';
import { refuseOrder } from '../betting/readSelection';
import { readWager } from '../betting/readWager';
import { money } from '../state/money';
import type { Order } from '../state/Orders';
import { type Methods, member, open, version2 } from './method';
import { paginate } from './paginate';

/**
 * The first entry of each pair is the order's own state, the second the outcome of its bets.
 * Neither is enough alone: waiting and cancelled orders share the outcome 0, while won, lost and
 * returned ones share the state 1.
 */
const states = {
  waiting: [
    { code: 0, descrip: '未开奖' },
    { code: 0, descrip: '未开奖' },
  ],
  won: [
    { code: 1, descrip: '已开奖' },
    { code: 1, descrip: '已中奖' },
  ],
  lost: [
    { code: 1, descrip: '已开奖' },
    { code: 2, descrip: '未中奖' },
  ],
  returned: [
    { code: 1, descrip: '已开奖' },
    { code: 3, descrip: '和局' },
  ],
  cancelled: [
    { code: 2, descrip: '已撤消' },
    { code: 0, descrip: '未开奖' },
  ],
} as const;

export const describeState = ({ state }: Order) => ({
  state: states[state][0],
  awardResult: states[state][1],
});

/**
 * Equal odds are written once: 9.8, 9.8 and 4.9 become "9.8,4.9". `bettingContentDetail` is JSON
 * inside a text, so the client has to parse it separately. `quantity` counts the single bets, not
 * the rows.
 */
export const describeOrder = (order: Order) => ({
  id: order.id,
  createdTime: order.createdTime,
  lotteryId: order.draw.lottery.id,
  lotteryName: order.draw.lottery.name,
  expect: order.draw.expect,
  totalMoney: money(order.totalMoney),
  winningMoney: money(order.winningMoney),
  returnMoney: money(order.returnMoney),
  preMoney: money(order.eachMoney),
  playMode: order.playMode,
  subPlayModeCode: order.subPlayModeCode,
  userBonus: [...new Set(order.odds)].join(),
  openCode: order.openCode,
  returnRatio: order.returnRatio,
  quantity: order.bets.length,
  bettingContentDetail: JSON.stringify(order.rows),
  bettingContent: order.content,
  ...describeState(order),
});

/**
 * The tabs overlap: a won order is listed under both `FINISH` and `WINNING`. Cancelled orders are
 * kept out of `FINISH`, although they no longer wait either.
 */
const tabs: Readonly<Record<string, (order: Order) => boolean>> = {
  FINISH: ({ state }) => state !== 'waiting' && state !== 'cancelled',
  WAITING: ({ state }) => state === 'waiting',
  WINNING: ({ state }) => state === 'won',
  CANCEL: ({ state }) => state === 'cancelled',
};

export const orderMethods: Methods = {
  'get.lottery.playmode': version2(
    open(['id'], ({ params, state }) =>
      priceCatalogue(state.draws.findLottery(params.id), state.clock.now()),
    ),
  ),

  'save.lottery.order': version2(
    member(['orderList'], ({ params, state, account }) => {
      // Read once, so that all wagers are read and placed as of the same moment, even if a draw
      // closes in between.
      const now = state.clock.now();
      // The whole list is read before anything is placed. If one wager throws, none of the others
      // has been stored.
      const wagers = asList(parseJson(params.orderList)).map((order) =>
        readWager(order, state.draws, now),
      );
      // An empty list contains nothing to refuse one by one, so it is caught here.
      if (!wagers.length) refuseOrder('orderList');
      state.orders.place(account, wagers, now);
      return true;
    }),
  ),

  'get.lottery.order.page': member(
    ['currentPage', 'pageSize', 'state'],
    ({ params, state, account }) => {
      // A state without a tab, such as an empty text, gives an empty list and not an error.
      const isShown = tabs[params.state] ?? (() => false);
      // Filtering comes before paging, so page numbers refer to the chosen tab and not to all
      // orders.
      return paginate(state.orders.list(account).filter(isShown), params, describeOrder);
    },
  ),

  'get.lottery.order.detail': member(['id'], ({ params, state, account }) => ({
    lotteryOrder: describeOrder(state.orders.find(account, params.id)),
  })),

  'cancel.lottery.order': member(['id'], ({ params, state, account }) => {
    // The order is looked up together with the account, and the clock's time is passed along for
    // the decision whether it can still be cancelled.
    state.orders.cancel(state.orders.find(account, params.id), state.clock.now());
    return '撤单成功';
  }),
};
