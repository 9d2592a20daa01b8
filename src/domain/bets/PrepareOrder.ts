import type { LotteryInfo } from '../lottery/LotteryInfo';
import { formatDecimal } from './formatDecimal';
import { mergeOddsRuns, type OddsRun } from './OddsRun';

/** The selected bars of one row, joined by ",". */
export interface RowCheckedBar {
  readonly rowName: string;
  readonly checkedBars: string;
}

/** What is bet on. Bets are only counted: the server makes them again from `bettingContent`. */
export interface Bets {
  /** The selected bars in row order: "," within a row, "|" between rows. */
  readonly bettingContent: string;
  readonly rowCheckedBarList: readonly RowCheckedBar[];
  readonly totalCount: number;
  /** The odds of each bet, in bet order. */
  readonly bonusList: readonly OddsRun[];
}

/** One order: a selection of one sub play mode for one draw, with its stake. Money is in 元. */
export interface PrepareOrder extends Bets {
  /** Tells orders apart on this device. A copy keeps it, and the server doesn't see it. */
  readonly localId: number;
  readonly indexInOrderList?: number | undefined;
  readonly lotteryInfo: LotteryInfo;
  readonly expect: string;
  readonly shortExpect: string;
  readonly bettingPlayMode: string;
  readonly bettingSubPlayModeCode: string;
  /** What `reset` brings the money of each bet back to. */
  readonly unitMoney: number;
  readonly bettingEachMoney: number;
  /** The stake of each bet, as a count of money units. */
  readonly unitMoneyCount: number;
  /** Index of the unit in `moneyUnits`. */
  readonly moneyUnitType: number;
  readonly moneyUnitText: string;
  readonly bettingMoneyUnit: number;
  /** Per cent of the odds that the player gives up for a rebate. */
  readonly returnRatio: number;
  /** `bonusList` after the rebate. */
  readonly userBonus: readonly OddsRun[];
  readonly totalMoney: number;
  /** The different odds with three decimals, joined by "|". */
  readonly userBonusString: string;
  readonly minUserBonus?: number | undefined;
  readonly maxUserBonus?: number | undefined;
  /** What one bet can win. */
  readonly minWinMoney: number;
  readonly maxWinMoney: number;
  readonly winMoneyText: string;
}

export const moneyUnits = [
  { text: '元', value: 1 },
  { text: '角', value: 0.1 },
  { text: '分', value: 0.01 },
] as const;

/** So many units of 元, 角 or 分 on each bet. */
const stakeOf = (unitMoneyCount: number, moneyUnitType: number) => {
  const unit = moneyUnits[moneyUnitType];
  return {
    unitMoneyCount,
    moneyUnitType,
    ...(unit && {
      moneyUnitText: unit.text,
      bettingMoneyUnit: unit.value,
      bettingEachMoney: unitMoneyCount * unit.value,
    }),
  };
};

let lastLocalId = 0;

const roundToCents = (money: number) => Math.round(money * 100) / 100;

const formatWin = (money: number) => formatDecimal(Number(money.toFixed(3)));

const computeMoney = (order: PrepareOrder): PrepareOrder => {
  const { bettingEachMoney, totalCount, minUserBonus = 0, maxUserBonus = 0 } = order;
  const minWinMoney = bettingEachMoney * minUserBonus;
  const maxWinMoney = bettingEachMoney * maxUserBonus;
  return {
    ...order,
    totalMoney: roundToCents(bettingEachMoney * totalCount),
    minWinMoney,
    maxWinMoney,
    winMoneyText:
      minWinMoney === maxWinMoney
        ? minWinMoney.toFixed(3)
        : `${formatWin(minWinMoney)}~${formatWin(maxWinMoney)}`,
  };
};

const setUserBonus = (order: PrepareOrder, userBonus: readonly OddsRun[]): PrepareOrder => {
  const different = [...new Set(userBonus.map(({ odds }) => odds))];
  return computeMoney({
    ...order,
    userBonus,
    userBonusString: [...new Set(different.map((odds) => odds.toFixed(3)))].join('|'),
    minUserBonus: different.length > 0 ? Math.min(...different) : undefined,
    maxUserBonus: different.length > 0 ? Math.max(...different) : undefined,
  });
};

/** In doubles the order of these steps decides on the last digit: 1.96 less 5 % is 1.861. */
const applyReturnRatio = (runs: readonly OddsRun[], returnRatio: number): readonly OddsRun[] => {
  const factor = 1 - returnRatio / 100;
  return runs.map(({ odds, times }) => ({ odds: Math.floor(odds * factor * 1000) / 1000, times }));
};

const writeOdds = ({ userBonus, returnRatio }: PrepareOrder): string => {
  // Odds without a rebate go back as the server gave them: 2 stays 2.
  const write = returnRatio === 0 ? String : formatDecimal;
  const list = userBonus.map(({ odds, times }) => `${write(odds)},`.repeat(times)).join('');
  return `[${list.slice(0, -1)}]`;
};

export const PrepareOrder = {
  /** A new order at `unitMoney` 元 a bet. Without bets it is the empty one that waits for a selection. */
  create(lotteryInfo: LotteryInfo, unitMoney: number, bets?: Bets): PrepareOrder {
    lastLocalId += 1;
    const order: PrepareOrder = {
      localId: lastLocalId,
      lotteryInfo,
      expect: '',
      shortExpect: '',
      bettingPlayMode: '',
      bettingSubPlayModeCode: '',
      unitMoney,
      bettingEachMoney: unitMoney,
      unitMoneyCount: Math.ceil(unitMoney),
      moneyUnitType: 0,
      moneyUnitText: '元',
      bettingMoneyUnit: 1,
      returnRatio: 0,
      rowCheckedBarList: [],
      bettingContent: '',
      bonusList: [],
      userBonus: [],
      totalCount: 0,
      totalMoney: 0,
      userBonusString: '',
      minWinMoney: 0,
      maxWinMoney: 0,
      winMoneyText: '',
    };
    if (!bets) return order;
    const bonusList = mergeOddsRuns(bets.bonusList);
    return setUserBonus({ ...order, ...bets, bonusList }, bonusList);
  },

  /** The server has priced all its bets: one at odds of 0 could win nothing. */
  canWin: ({ bonusList }: PrepareOrder) => bonusList.every(({ odds }) => odds > 0),

  setUnitMoney: (order: PrepareOrder, unitMoneyCount: number, moneyUnitType: number) =>
    computeMoney({ ...order, ...stakeOf(unitMoneyCount, moneyUnitType) }),

  setReturnRatio: (order: PrepareOrder, returnRatio: number) =>
    setUserBonus({ ...order, returnRatio }, applyReturnRatio(order.bonusList, returnRatio)),

  /** Back to the first stake, without rebate, draw and play mode. The bets stay. */
  reset: (order: PrepareOrder): PrepareOrder =>
    PrepareOrder.setReturnRatio(
      {
        ...order,
        ...stakeOf(Math.ceil(order.unitMoney), 0),
        bettingEachMoney: order.unitMoney,
        indexInOrderList: undefined,
        expect: '',
        shortExpect: '',
        bettingPlayMode: '',
        bettingSubPlayModeCode: '',
      },
      0,
    ),

  lockExpectPlayModeCode: (
    order: PrepareOrder,
    expect: string,
    bettingPlayMode: string,
    bettingSubPlayModeCode: string,
  ): PrepareOrder => ({ ...order, expect, bettingPlayMode, bettingSubPlayModeCode }),

  /** The order as it goes to the cart or the server: a later `reset` returns to its present stake. */
  clone: (order: PrepareOrder): PrepareOrder =>
    setUserBonus(
      { ...order, unitMoney: order.bettingEachMoney },
      order.returnRatio === 0
        ? order.bonusList
        : applyReturnRatio(order.bonusList, order.returnRatio),
    ),

  /**
   * The order's JSON text, an element of the list that the server takes. It is put together by hand because the server
   * expects a point in decimals (2.0), and because a large order writes its odds 100,000 times.
   */
  toJson(order: PrepareOrder): string {
    const head = JSON.stringify({
      indexInOrderList: order.indexInOrderList ?? null,
      lotteryId: order.lotteryInfo.id,
      lotteryCode: order.lotteryInfo.code,
      expect: order.expect,
      shortExpect: order.shortExpect,
      bettingPlayMode: order.bettingPlayMode,
      bettingSubPlayModeCode: order.bettingSubPlayModeCode,
      bettingContent: order.bettingContent,
    });
    const rest = [
      `"userBonus":${writeOdds(order)}`,
      `"bettingEachMoney":${formatDecimal(order.bettingEachMoney)}`,
      `"returnRatio":${order.returnRatio}`,
      `"totalCount":${order.totalCount}`,
      `"totalMoney":${formatDecimal(order.totalMoney)}`,
      `"rowCheckedBarList":${JSON.stringify(order.rowCheckedBarList)}`,
    ];
    return `${head.slice(0, -1)},${rest.join()}}`;
  },

  /** What all orders of the cart come to. */
  sum: (orders: readonly PrepareOrder[]): Pick<PrepareOrder, 'totalCount' | 'totalMoney'> => ({
    totalCount: orders.reduce((count, order) => count + order.totalCount, 0),
    totalMoney: roundToCents(orders.reduce((money, order) => money + order.totalMoney, 0)),
  }),
};
