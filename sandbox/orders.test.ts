/*
 * Tests betting against a running sandbox server, first with handmade orders and then with orders
 * that the client's own engine builds for each lottery. The tests share one server, and a reset
 * before each one keeps orders and balances apart. Most of the handmade cases change fields of one
 * valid order. To test payment, a result is set first and the clock is then moved past the draw.
 */
import { afterAll, beforeEach, describe, expect, it } from 'vitest';
import { computePrepareOrder } from '../src/domain/bets/computePrepareOrder';
import { PrepareOrder } from '../src/domain/bets/PrepareOrder';
import { Selection } from '../src/domain/bets/Selection';
import { selectOneBetByRandom } from '../src/domain/bets/selectOneBetByRandom';
import { asMap, readMap, readText, required } from '../src/domain/json/read';
import { LotteryData } from '../src/domain/lottery/LotteryData';
import { mergeOdds } from '../src/domain/playmodes/mergeOdds';
import { PlayMode } from '../src/domain/playmodes/PlayMode';
import { loadCatalogue } from '../src/domain/playmodes/PlayModeData';
import { createRandom } from './lottery/random';
import { startSandbox } from './testing/startSandbox';

const server = await startSandbox();
afterAll(server.close);
beforeEach(async () => {
  // Awaiting each call keeps the reset ahead of the time. The fixed time gives each test the same
  // starting point.
  await server.control({ reset: true });
  await server.control({ time: '2027-01-01T10:00:00+08:00' });
});

/**
 * The current draw depends on the server's clock, so it is asked for when needed instead of being
 * a constant.
 */
const findExpect = async (lotteryId: number) => {
  const { body } = await server.call('get.current.previous.expect', { lotteryId: `${lotteryId}` });
  return required(readText, required(readMap, asMap(body), 'currentResultPlan'), 'expect');
};

/** 3 and 4 at the last of five places, 3 分 each, with a rebate of 5 %. */
const createOrder = async (changes = {}) => ({
  indexInOrderList: null,
  lotteryId: 1029,
  lotteryCode: 'ffssc',
  expect: await findExpect(1029),
  shortExpect: '',
  bettingPlayMode: '定位胆-定位胆',
  bettingSubPlayModeCode: 'dwd_dwd',
  bettingContent: '||||3,4',
  userBonus: [9.31, 9.31],
  bettingEachMoney: 0.03,
  returnRatio: 5,
  totalCount: 2,
  totalMoney: 0.06,
  rowCheckedBarList: [{ rowName: '个位', checkedBars: '3,4' }],
  ...changes,
});

/**
 * The changes replace fields of a valid order, so a refusal can be put down to them. The list
 * travels as JSON text inside the parameters.
 */
const save = async (member: Awaited<ReturnType<typeof server.logIn>>, changes = {}) =>
  member.call(
    'save.lottery.order',
    { orderList: JSON.stringify([await createOrder(changes)]) },
    '2.0',
  );

describe('a bet', () => {
  it('is charged, drawn and paid to the thousandth', async () => {
    const member = await server.logIn();
    const readBalance = async () => asMap((await member.call('get.balance')).body).cent;
    // The last digit is 4, so of the two bets the one on 4 wins and the one on 3 loses. The result
    // must be set before the clock passes the draw.
    await server.control({ openCode: '0,0,0,0,4', lotteryId: 1029 });
    expect((await save(member)).body).toBe(true);
    // The balance starts at 10,000,000 thousandths, and two bets of 30 take 60.
    expect(await readBalance()).toBe(9_999_940);
    await server.control({ advance: 65 });
    // 30 thousandths at odds of 9.31 win 279.3, and 5 % of the stake of 60 are returned.
    expect(await readBalance()).toBe(9_999_940 + 279 + 3);
    const [order] = (await server.control({ orders: 'linxia' })) as never[];
    // The win of 279.3 appears as 279 whole thousandths. toMatchObject ignores the fields that are
    // not listed.
    expect(order).toMatchObject({
      openCode: '0,0,0,0,4',
      awardResult: { code: 1 },
      winningMoney: { cent: 279, amount: '0.279' },
      returnMoney: { cent: 3, amount: '0.003' },
    });
  });

  it('is placed even if its answer is lost', async () => {
    const member = await server.logIn();
    // With after set, the order is carried out before the fault spoils the answer.
    const fault = { method: 'save.lottery.order', fault: 'status', after: true };
    await server.control(fault);
    // The call fails although the order exists, so an error alone does not prove that nothing was
    // placed.
    await expect(save(member)).rejects.toThrow();
    expect(await server.control({ orders: 'linxia' })).toHaveLength(1);
  });

  it('is rejected once the draw has closed', async () => {
    const member = await server.logIn();
    // Read before the draw closes and then passed as a change, because it must replace the draw
    // number that createOrder asks for afresh.
    const late = await findExpect(1029);
    await server.control({ closeDraw: 1029 });
    expect(await save(member, { expect: late })).toMatchObject({
      code: 'expect_expire',
      message: expect.stringMatching(`^${late},`),
    });
  });

  it('on a streak can end with an extra "|"', async () => {
    // Three separators put the choice in the fourth place. There are ten in all, which makes
    // eleven fields, and the last one is the extra.
    const streak = {
      lotteryId: 1042,
      lotteryCode: 'yfpk10',
      bettingPlayMode: '两面-大小单双',
      bettingSubPlayModeCode: 'lm_dxds',
      bettingContent: '|||大|||||||',
      userBonus: [1.96],
      returnRatio: 0,
      totalCount: 1,
      totalMoney: 0.03,
      rowCheckedBarList: [{ rowName: '第四位', checkedBars: '大' }],
    };
    expect(await save(await server.logIn(), streak)).toMatchObject({ message: '', body: true });
  });

  // The rows each break one rule, such as 1 bet where the content holds 2, or the content '4,3'
  // out of order. The balance row is consistent in itself, as 2 bets of 6000 cost 12,000, and
  // fails only because the member has 10,000.
  it.each([
    ['count', { totalCount: 1 }, 'invalid_order'],
    ['odds', { userBonus: [9.8, 9.8] }, 'invalid_order'],
    ['money', { totalMoney: 0.03 }, 'invalid_order'],
    ['content', { bettingContent: '||||4,3' }, 'invalid_order'],
    ['rows', { rowCheckedBarList: [] }, 'invalid_order'],
    ['keys', { betList: [] }, 'invalid_order'],
    ['balance', { bettingEachMoney: 6000, totalMoney: 12_000 }, 'error_not_enough_balance'],
  ])('is rejected completely for a wrong %s', async (_, changes, code) => {
    const member = await server.logIn();
    expect((await save(member, changes)).code).toBe(code);
    // The empty list shows that the refusal left no order behind.
    expect(await server.control({ orders: 'linxia' })).toEqual([]);
  });

  it('planned over several draws stops at the first win and returns the rest', async () => {
    const member = await server.logIn();
    const traceStartExpect = await findExpect(1029);
    // Model 2 with a factor of 2 stakes 2, 4 and 8 on the three draws, 14 in all.
    const { body } = await member.call('save.lottery.order.plan', {
      lotteryId: '1029',
      bettingPlayMode: '定位胆-定位胆',
      bettingSubPlayModeCode: 'dwd_dwd',
      returnRatio: '0',
      traceStartExpect,
      bettingContent: '||||3',
      traceStartBettingEachMoney: '2.0',
      traceStartBettingMoneyUnit: '1.0',
      stopIfWon: 'true',
      stopIfJumpout: 'false',
      traceDoubleTimes: '2',
      traceNumber: '3',
      traceModelCode: '2',
    });
    expect(body).toBe(true);
    await server.control({ openCode: '0,0,0,0,4', lotteryId: 1029 });
    await server.control({ advance: 60 });
    // Set between the two steps, so the first draw loses with 4 and the second wins with 3.
    await server.control({ openCode: '0,0,0,0,3', lotteryId: 1029 });
    // The win ends the plan and the third stake comes back. A stake of 4 at odds of 9.8 wins
    // 39.20, so the balance is 10000 - 14 + 39.20 + 8 = 10033.20.
    await server.control({ advance: 65 });
    // 2 lost, 4 won 39.2, 8 returned.
    expect((await member.call('get.balance')).body).toMatchObject({ amount: '10033.20' });
  });
});

describe("the client's betting engine", () => {
  // The fixed seed makes the picks repeatable. All lotteries share this generator, so running only
  // some of them changes the picks.
  const random = createRandom('orders');

  // Makes one test per lottery with its name in the title. as const keeps each pair a tuple, so
  // name and info have their own types.
  it.each(LotteryData.listInfos.map((info) => [info.name, info] as const))(
    'builds only orders that are accepted: %s',
    async (_, info) => {
      const expectNumber = await findExpect(info.id);
      const answer = await server.call('get.lottery.playmode', { id: `${info.id}` }, '2.0');
      // The catalogue comes from the client and the odds from the server's answer; orders need
      // both.
      const modes = mergeOdds(await loadCatalogue(info.id), PlayMode.fromJsonArray(answer.body));
      const orders = modes.flatMap((mode) =>
        mode.subPlayModelList.map((sub) => {
          const pick = (selection: Selection) => selectOneBetByRandom(info, sub, selection, random);
          // The second pick starts from the result of the first, so a selection that is already
          // filled is covered too.
          const selection = pick(pick(Selection.initial(sub)));
          const order = PrepareOrder.lockExpectPlayModeCode(
            computePrepareOrder(info, sub, selection),
            expectNumber,
            `${mode.name}-${sub.name}`,
            sub.code,
          );
          return PrepareOrder.setReturnRatio(PrepareOrder.setUnitMoney(order, 3, 2), 7);
        }),
      );
      const member = await server.logIn();
      // The template joins the array with commas, so the JSON texts form one JSON array without
      // being encoded twice.
      const orderList = `[${orders.map(PrepareOrder.toJson)}]`;
      const { message, body } = await member.call('save.lottery.order', { orderList }, '2.0');
      // Comparing the message as well puts the server's reason into the output of a failing test.
      expect({ message, body }).toEqual({ message: '', body: true });
    },
  );
});
