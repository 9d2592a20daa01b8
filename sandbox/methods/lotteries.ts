/*
 * Answers public calls about lotteries: the list of them, the current draw, single results and
 * result histories. Each call finds its lottery by id in `state.draws` and gets the draws from
 * there. `describeResult` is the shared part: its value is spread into the answers, so a draw
 * without balls simply lacks the result members. No login is needed, but `open` still checks a
 * session that the client sends.
 */
import { splitOpenCode } from '../lottery/openCodes';
import { findAnimal } from '../lottery/zodiac';
import type { Draw } from '../state/Draws';
import type { State } from '../state/State';
import { type Methods, open, readCount, version2 } from './method';

/** Describes a draw's result. Empty before the balls have been drawn. */
const describeResult = ({ draws }: State, draw: Draw) => {
  // Falsy until the balls are drawn, and then returned as it is; callers can test it or spread it.
  const balls = draws.findOpenCode(draw);
  return (
    balls && {
      opencode: balls.join(','),
      listOpenCodeSplit: splitOpenCode(draw.lottery.family, balls, draw.openTime),
      realOpentime: draw.openTime,
    }
  );
};

const describeDraw = (state: State, draw: Draw) => ({
  expect: draw.expect,
  shortExpect: draw.shortExpect,
  lotteryCode: draw.lottery.code,
  betStartTime: draw.betStartTime,
  betStopTime: draw.betStopTime,
  opentime: draw.openTime,
  lastExpect: draw.isLastOfDay,
  ...describeResult(state, draw),
});

/** Lists finished draws, newest first, starting after `endExpect`. */
const listResults = (state: State, lotteryId: string, count: number, endExpect = '') => {
  const rows = [];
  // Without `endExpect` the list starts at the newest draw.
  let isWanted = !endExpect;
  for (const draw of state.draws.listPast(state.draws.findLottery(lotteryId))) {
    // Draws without balls are passed over and don't count towards `count`.
    const result = isWanted && describeResult(state, draw);
    if (result)
      rows.push({
        expect: draw.expect,
        shortExpect: draw.shortExpect,
        ...result,
      });
    // Comes after the row is added, so the draw `endExpect` itself is left out: with "105", draws
    // 107 to 105 are skipped and 104 is the first row. The comparison is one of texts, so the
    // numbers need equal lengths to sort correctly. Using `<=` also works when `endExpect` isn't
    // in the list.
    isWanted ||= draw.expect <= endExpect;
    // Ends the walk through the past draws as soon as enough rows are found.
    if (rows.length === count) break;
  }
  return rows;
};

/**
 * Maps the balls "01" to "49" to their animals at the given time. JavaScript puts integer-like
 * keys first, so "10" to "49" come before "01" to "09" when the object is written; read it by key,
 * not by position.
 */
const listBallAnimals = (time: number) =>
  Object.fromEntries(
    Array.from({ length: 49 }, (_, index) => String(index + 1).padStart(2, '0')).map((ball) => [
      ball,
      findAnimal(ball, time),
    ]),
  );

/** One lottery of each kind, in the order of the home page. */
const homeLotteries = [1033, 1029, 1042, 1034, 1027, 1047, 1046, 1023];

/**
 * In the full list, `sort` is the position on the home page from 1 to 8, or 0 for lotteries that
 * aren't shown there. Histories come in two forms: pages of 20 that continue after `endExpect`,
 * and the latest `limit` results, where `readCount` refuses zero and texts that aren't plain
 * positive integers.
 */
export const lotteryMethods: Methods = {
  'get.lottery.all': open([], ({ state }) =>
    state.draws.lotteries.map(({ id, family }) => ({
      lotteryId: id,
      showIndex: homeLotteries.includes(id),
      isOpenToday: family === 'HK6',
      sort: homeLotteries.indexOf(id) + 1,
    })),
  ),

  'get.current.previous.expect': open(['lotteryId'], ({ params, state }) => {
    const lottery = state.draws.findLottery(params.lotteryId);
    // The previous draw is found from this one, so both plans of the answer belong together.
    const current = state.draws.findCurrent(lottery);
    return {
      myServerTime: state.clock.now(),
      reviseSecondsToOfficial: 0,
      currentResultPlan: describeDraw(state, current),
      previousResultPlan: describeDraw(state, state.draws.findPrevious(current)),
      lotteryInfo: {
        id: lottery.id,
        shortName: lottery.name,
        code: lottery.code,
        frequency: { code: lottery.frequency.code, descrip: lottery.frequency.descrip ?? '' },
        state: lottery.isOnSale ? { code: 1, descrip: '销售中' } : { code: 0, descrip: '已停售' },
      },
    };
  }),

  'get.lottery.result.byexpect': open(
    ['lotteryId', 'expect', 'lotteryCode'],
    ({ params, state }) => {
      const draw = state.draws.find(state.draws.findLottery(params.lotteryId), params.expect);
      // Before the draw, the answer holds only the server time.
      return { myServerTime: state.clock.now(), ...describeResult(state, draw) };
    },
  ),

  'get.lottery.result.page': version2(
    open(['lotteryId', 'endExpect'], ({ params, state }) => ({
      openResultList: listResults(state, params.lotteryId, 20, params.endExpect),
    })),
  ),

  'get.lately.opencode': open(['lotteryId', 'limit'], ({ params, state }) => ({
    openResultList: listResults(state, params.lotteryId, readCount(params.limit)),
    hk6BarAnimal: listBallAnimals(state.clock.now()),
  })),

  'get.last.lottery.result': open(['lotteryId'], ({ params, state }) => {
    const { draws } = state;
    // The day is that of the current draw, whose number the client didn't send.
    const { expect, shortExpect } = draws.findLastOfDay(
      draws.findCurrent(draws.findLottery(params.lotteryId)),
    );
    return { expect, shortExpect };
  }),
};
