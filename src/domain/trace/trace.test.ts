import { describe, expect, it } from 'vitest';
import { planTrace } from './planTrace';
import { buildDoublingPlan, buildTargetPlan, type TraceResult } from './TracePlan';
import {
  limitTraceNumber,
  limitTraceUnitPrice,
  readTraceNumber,
  readTraceTarget,
  readTraceUnitPrice,
} from './traceEntries';

const order = { bettingMoneyUnit: 1, totalCount: 1, maxUserBonus: 1.9 };
const settings = {
  traceNumber: 4,
  traceUnitPrice: 2,
  traceDoubleTimes: 2,
  traceByPercent: true,
  traceMinWonPercent: 30,
  traceMinWonAmount: 30,
};
const impossible = '当前投注号码无法生成方案';

const rowsOf = ({ plan }: TraceResult) =>
  plan?.traceList.map((item) => [
    item.multiple,
    item.cost,
    item.totalCost,
    item.profit,
    item.totalProfit,
  ]);

describe('a doubling plan', () => {
  it('multiplies the stake from draw to draw', () => {
    const result = buildDoublingPlan({ ...order, maxUserBonus: 9.8 }, {}, settings);
    expect(rowsOf(result)).toEqual([
      [1, 2, 2, 17.6, 17.6],
      [2, 4, 6, 35.2, 33.2],
      [4, 8, 14, 70.4, 64.4],
      [8, 16, 30, 140.8, 126.8],
    ]);
    expect(result).toMatchObject({ plan: { traceTotalCost: 30 } });
    expect(result.message).toBeUndefined();
  });

  it('counts 角 without rounding errors, up to exactly the limit', () => {
    const result = buildDoublingPlan(
      { bettingMoneyUnit: 0.1, totalCount: 1, maxUserBonus: 2 },
      { maxBetUnitMoney: 0.3 },
      { ...settings, traceUnitPrice: 3, traceDoubleTimes: 1, traceNumber: 3 },
    );
    expect(rowsOf(result)).toEqual([
      [1, 0.3, 0.3, 0.3, 0.3],
      [1, 0.3, 0.6, 0.3, 0],
      [1, 0.3, 0.9, 0.3, -0.3],
    ]);
  });

  it.each([
    [16, 4, undefined],
    [15.5, 3, '第4期单注金额超过了最大限额15.5'],
    [1, 0, '第1期单注金额超过了最大限额1.0'],
  ])('with at most %d 元 a bet has %i draws', (maxBetUnitMoney, count, message) => {
    const result = buildDoublingPlan(order, { maxBetUnitMoney }, settings);
    expect(result.plan?.traceList).toHaveLength(count);
    expect(result.message).toBe(message);
  });
});

describe('a plan with a target', () => {
  it('raises the stake until a win reaches the percentage', () => {
    const result = buildTargetPlan(order, {}, { ...settings, traceNumber: 5 });
    expect(rowsOf(result)).toEqual([
      [1, 2, 2, 1.8, 1.8],
      [3, 5, 7, 4.5, 2.5],
      [8, 16, 23, 14.4, 7.4],
      [25, 50, 73, 45, 22],
      [80, 159, 232, 143.1, 70.1],
    ]);
  });

  it("raises the stake until a win reaches the amount, in the order's unit", () => {
    const result = buildTargetPlan(
      { bettingMoneyUnit: 0.1, totalCount: 1, maxUserBonus: 2 },
      {},
      { ...settings, traceUnitPrice: 1, traceByPercent: false, traceMinWonAmount: 3 },
    );
    expect(rowsOf(result)).toEqual([
      [3, 0.3, 0.3, 0.3, 0.3],
      [6, 0.6, 0.9, 0.6, 0.3],
      [12, 1.2, 2.1, 1.2, 0.3],
      [24, 2.4, 4.5, 2.4, 0.3],
    ]);
  });

  it('counts odds in thousandths: 3 bets at 3.01 gain a hundredth of the stake', () => {
    const result = buildTargetPlan(
      { bettingMoneyUnit: 0.01, totalCount: 3, maxUserBonus: 3.01 },
      {},
      { ...settings, traceNumber: 2, traceByPercent: false, traceMinWonAmount: 2 },
    );
    expect(result.plan?.traceList.map(({ cost }) => cost)).toEqual([6, 1806]);
  });

  it.each([
    [
      'the stake meets its limit',
      {},
      { maxBetUnitMoney: 49 },
      {},
      3,
      '第4期单注金额超过了最大限额49.0',
    ],
    [
      'a win exceeds the payout limit',
      {},
      { maxPayoutMoney: 30.4 },
      {},
      3,
      '第4期中奖金额超过了最高派奖金额30.4',
    ],
    [
      'only the first draw reaches the rate',
      {},
      { maxBetUnitMoney: 9 },
      { traceMinWonPercent: 90 },
      1,
      '第2期单注金额超过了最大限额9.0',
    ],
    [
      'no stake reaches the rate',
      {},
      { maxBetUnitMoney: 9 },
      { traceMinWonPercent: 91 },
      0,
      '第1期单注金额超过了最大限额9.0',
    ],
    [
      'no stake reaches the rate and there is no limit',
      {},
      {},
      { traceMinWonPercent: 91 },
      undefined,
      impossible,
    ],
    ['a win costs more than it brings', { totalCount: 2 }, {}, {}, undefined, impossible],
    ['nothing is staked', {}, {}, { traceUnitPrice: 0 }, undefined, impossible],
  ])('ends when %s', (_, ownOrder, config, ownSettings, count, message) => {
    const result = buildTargetPlan({ ...order, ...ownOrder }, config, {
      ...settings,
      ...ownSettings,
    });
    expect(result.plan?.traceList.length).toBe(count);
    expect(result.message).toBe(message);
  });
});

describe('a choice', () => {
  const config = { maxBetUnitMoney: 100, maxTraceCount: 20, defaultTraceCount: 5 };
  const choice = { ...settings, traceModel: 'doubly' as const, traceDoubleTimes: 1 };

  it.each([
    ['within all limits', {}, {}, 4, []],
    ['of no number', { traceNumber: 0 }, {}, 5, []],
    [
      'beyond every limit',
      { traceNumber: 99_999, traceUnitPrice: 99_999, traceDoubleTimes: 2 },
      { current: '100', last: '130' },
      1,
      [
        '该彩种今日最多可追30期',
        '一次最多可追20期',
        '单注金额不能超过100',
        '第2期单注金额超过了最大限额100.0',
      ],
    ],
    [
      'on the last draw of the day',
      {},
      { current: '480', last: '480' },
      0,
      ['该彩种今日最多可追0期'],
    ],
  ])('%s results in the plan that it describes', (_, changes, draws, count, messages) => {
    const planned = planTrace(order, config, { ...choice, ...changes }, draws);
    expect(planned.messages).toEqual(messages);
    expect([planned.choice.traceNumber, planned.plan?.traceList.length]).toEqual([count, count]);
    expect(planTrace(order, config, planned.choice, draws).plan).toEqual(planned.plan);
  });

  it('makes no plan whose sums would be rounded', () => {
    const endless = { ...choice, traceNumber: 30, traceDoubleTimes: 7 };
    expect(planTrace(order, {}, endless, {})).toMatchObject({
      plan: undefined,
      messages: [impossible],
    });
  });
});

it.each([
  ['', 5, 2, 30],
  ['00007', 7, 7, 7],
  ['1 2期', 12, 12, 12],
  ['12345678', 5, 2, 12345678],
])('reads the entry "%s"', (text, traceNumber, traceUnitPrice, target) => {
  expect([readTraceNumber(text), readTraceUnitPrice(text), readTraceTarget(text)]).toEqual([
    traceNumber,
    traceUnitPrice,
    target,
  ]);
});

it.each([
  [200, '0100', '0250', 120, ['该彩种今日最多可追150期', '一次最多可追120期']],
  [30, '0100', '0130', 30, []],
  [31, '0100', '0130', 30, ['该彩种今日最多可追30期']],
  [5, '0100', '0099', 0, ['该彩种今日最多可追0期']],
  [5, '0100', undefined, 5, []],
  [5, '2027-1', '0001', 5, []],
])('limits %i draws from %s to %s', (wanted, current, last, traceNumber, messages) => {
  expect(limitTraceNumber(wanted, { maxTraceCount: 120 }, current, last)).toEqual({
    traceNumber,
    messages,
  });
});

it.each([
  [30000, 1, 1.9, 20000, ['单注金额不能超过20000']],
  [300000, 0.1, 1.9, 200005, ['单注金额不能超过200005']],
  [30000, 1, 9.8, 10204, ['单注金额不能超过20000', '超过該彩种的最高派奖金额100000.0']],
  [29, 0.01, 1000, 29, []],
  [10000, 1, 10, 10000, []],
  [5, 1, undefined, 5, []],
])(
  'limits a stake of %i units of %d 元 at odds of %d',
  (wanted, bettingMoneyUnit, maxUserBonus, traceUnitPrice, messages) => {
    const config = { maxBetUnitMoney: 20000.5, maxPayoutMoney: 100000 };
    const traced = { bettingMoneyUnit, totalCount: 1, minUserBonus: 1, maxUserBonus };
    expect(limitTraceUnitPrice(wanted, config, traced)).toEqual({ traceUnitPrice, messages });
  },
);
