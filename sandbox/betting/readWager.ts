import type { Json, JsonMap } from '../../src/domain/json/parseJson';
import { asMap, readInteger, readList, readNumber, readText } from '../../src/domain/json/read';
import { Refusal } from '../protocol/Refusal';
import type { Draw, Draws } from '../state/Draws';
import type { Wager } from '../state/Orders';
import { readSelection, refuseOrder } from './readSelection';

const keys =
  'indexInOrderList lotteryId lotteryCode expect shortExpect bettingPlayMode bettingSubPlayModeCode bettingContent userBonus bettingEachMoney returnRatio totalCount totalMoney rowCheckedBarList';

/** In 元: the maximum stake of a bet, and the maximum win. */
export const limits = {
  maxBetUnitMoney: 50_000,
  maxPayoutMoney: 400_000,
  maxTraceCount: 120,
  defaultTraceCount: 5,
};

/** Checks that an amount is in whole 分 and returns it in thousandths of a 元. */
export const readMoney = (money: number | undefined, key: string): number => {
  const cents = Math.round((money ?? 0) * 100);
  return cents > 0 && Math.abs(cents / 100 - (money ?? 0)) < 1e-9 ? cents * 10 : refuseOrder(key);
};

/** Returns the current draw. It accepts bets until its closing time; other draws accept none. */
export const findOpenDraw = (
  draws: Draws,
  lotteryId: number,
  expect: string,
  now: number,
): Draw => {
  const lottery = draws.findLottery(lotteryId);
  if (!lottery.isOnSale) throw new Refusal('lottery_closed', '该彩种已停售');
  const current = draws.findCurrent(lottery);
  if (expect < current.expect || (expect === current.expect && now >= current.betStopTime))
    throw new Refusal('expect_expire', `${expect},投注已截止`);
  return expect === current.expect ? current : refuseOrder('expect');
};

/** The client calculates with floating-point numbers and cuts, so its odds can be a thousandth lower. */
const isSameOdds = (sent: Json | undefined, odds: number) =>
  typeof sent === 'number' && Math.abs(sent - odds) < 0.0011;

/** Streaks call the fourth car 第四位, the catalogue calls it 第四名. */
const normalize = (rowName: unknown) => String(rowName).replace(/^(第.)位$/, '$1名');

const checkRows = (map: JsonMap, { rows }: Wager) => {
  const sent = (readList(map, 'rowCheckedBarList') ?? [])
    .map((row) => asMap(row))
    .map(({ rowName, checkedBars }) => [normalize(rowName), checkedBars].join());
  const expected = Object.entries(rows).map(([name, texts]) => [normalize(name), texts].join());
  if (sent.join('|') !== expected.join('|')) refuseOrder('rowCheckedBarList');
};

/** Checks every field of an order. */
export const readWager = (json: Json, draws: Draws, now: number): Wager => {
  const map = asMap(json);
  if (Object.keys(map).sort().join(' ') !== keys.split(' ').sort().join(' '))
    refuseOrder(`${Object.keys(map)}`);
  const draw = findOpenDraw(
    draws,
    readInteger(map, 'lotteryId') ?? 0,
    readText(map, 'expect') ?? '',
    now,
  );
  if (map.lotteryCode !== draw.lottery.code) refuseOrder('lotteryCode');
  const selection = readSelection(
    draw.lottery,
    {
      playMode: readText(map, 'bettingPlayMode') ?? '',
      subPlayModeCode: readText(map, 'bettingSubPlayModeCode') ?? '',
      content: readText(map, 'bettingContent') ?? '',
      returnRatio: readInteger(map, 'returnRatio') ?? 0,
    },
    now,
  );
  const eachMoney = readMoney(readNumber(map, 'bettingEachMoney'), 'bettingEachMoney');
  const wager = { ...selection, draw, eachMoney };
  const odds = readList(map, 'userBonus') ?? [];
  if (map.totalCount !== wager.bets.length) refuseOrder('totalCount');
  if (readMoney(readNumber(map, 'totalMoney'), 'totalMoney') !== eachMoney * wager.bets.length)
    refuseOrder('totalMoney');
  if (
    odds.length !== wager.odds.length ||
    !wager.odds.every((one, at) => isSameOdds(odds[at], one))
  )
    refuseOrder('userBonus');
  checkRows(map, wager);
  checkLimits(wager);
  // The order is paid at the odds that it states.
  return { ...wager, odds: odds.map(Number) };
};

export const checkLimits = ({ eachMoney, odds }: Pick<Wager, 'eachMoney' | 'odds'>) => {
  if (eachMoney > limits.maxBetUnitMoney * 1000)
    throw new Refusal('invalid_order', `单注金额不能超过${limits.maxBetUnitMoney}元`);
  const best = odds.reduce((most, one) => Math.max(most, one), 0);
  if (eachMoney * best > limits.maxPayoutMoney * 1000)
    throw new Refusal('invalid_order', `超过该彩种的最高派奖金额${limits.maxPayoutMoney}元`);
};
