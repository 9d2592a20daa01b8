import { beforeEach, expect, it } from 'vitest';
import { DateUtil } from '../src/domain/time/DateUtil';
import { calls, control, now, open, page } from './browser';
import { holdAnswer, main, openTab, press, seeNoticeChannel, tap } from './hands';

beforeEach(() => open('/', { member: 'linxia' }));

const games = {
  ag: 'ag.query.report',
  bb: 'bblive.report',
  pg: 'pgsoft.game.report',
  jdb: 'jdbsoft.game.report',
  ibo: 'ibo.report',
  chess: 'chess.game.find.report',
};
const settlement = 'get.user.settlement.report';
const packets = 'query.red.packet.report';

const answer = (method: string, body: object) => control({ fault: 'body', method, body });

const openReports = async () => {
  await openTab('我的');
  await press('个人报表');
};

/** Reads the visible totals by their labels. */
const readTotals = async () => {
  const lines = main().locator('section > div').filter({ visible: true });
  const texts = await lines.allInnerTexts();
  return Object.fromEntries(texts.map((text) => text.replace('元', '').trim().split(/\s+/)));
};

const chooseDays = async (daysBack: number) => {
  const first = page.getByLabel('开始日期');
  const today = Date.parse(await page.getByLabel('结束日期').inputValue());
  const day = new Date(today - daysBack * 86_400_000).toISOString().slice(0, 10);
  await first.fill(day);
  return day;
};

const partial = () => page.getByText('部分数据加载失败');

it('sums nine answers exactly, and reports a missing one', async () => {
  const bets = { totalIncomeMoney: '0.10', totalBettingMoney: '1.10', totalWinningMoney: '2.20' };
  await answer(settlement, { ...bets, totalGiftMoney: '8.88' });
  await answer(games.ag, { ...bets, donateFee: -3.5 });
  await answer(games.bb, { ...bets, donateFee: '1.50' });
  await answer(games.pg, { totalIncomeMoney: 0.1, totalOfferMoney: 0.2, donateFee: 0 });
  await answer(games.jdb, { totalIncomeMoney: 'many' });
  await answer(games.chess, { ...bets, donateFee: '7.00' });
  await answer(packets, { totalWinningMoney: '15.05', sendPacketMoney: '0.10' });
  await control({ fault: 'refuse', method: games.ibo, times: 1 });

  await openReports();
  await partial().waitFor();
  const sum = {
    盈利总额: '0.50',
    有效投注总额: '4.40',
    派彩总额: '8.80',
    优惠总额: '0.20',
    礼金总额: '8.88',
    发包总额: '0.20',
    抢包总额: '0.00',
    红包获赔总额: '30.10',
    红包赔付总额: '0.00',
    红包退回总额: '0.00',
    系统奖励总额: '0.00',
    'AG/BB小费': '5.00',
  };
  await expect.poll(readTotals).toEqual(sum);

  const asked = calls.length;
  await answer(games.ibo, { totalIncomeMoney: '-1.00' });
  await answer(games.jdb, { totalIncomeMoney: -0.1 });
  await press('刷新');
  await expect.poll(readTotals).toEqual({ ...sum, 盈利总额: '-0.60' });
  expect(await partial().count()).toBe(0);
  const again = calls
    .slice(asked)
    .map(({ method }) => method)
    // Leaves out the balance, which may still be returning from games.
    .filter((method) => Object.values<unknown>(games).includes(method));
  expect(again.sort()).toEqual([games.ibo, games.jdb]);
});

it("begins with the server's day on a phone whose clock is a day behind", async () => {
  await seeNoticeChannel();
  await openReports();
  await control({ advance: 86_400 });
  const day = DateUtil.formatDate(DateUtil.changeDay(1, now()));
  await page.locator(`input[max="${day}"]`).last().waitFor({ state: 'attached' });
  await press('汇总');
  await press('数字');
  expect(await page.getByLabel('结束日期').inputValue()).toBe(day);
});

it('never counts answers for days that are no longer chosen', async () => {
  await openReports();
  await expect.poll(async () => (await readTotals()).有效投注总额).not.toBe('0.00');
  const answer = await holdAnswer(games.pg);
  await chooseDays(60);
  await chooseDays(1);
  const busy = page.locator('[aria-busy="true"]').filter({ has: page.getByText('盈利总额') });
  await busy.waitFor({ state: 'detached' });
  const totals = await readTotals();
  await answer();
  expect(await readTotals()).toEqual(totals);
});

it('loads each kind of game by itself with two decimals, and no figures for days that failed', async () => {
  await answer(games.ag, { totalIncomeMoney: 1.125, donateFee: '0.5' });
  await openReports();
  await press('汇总');
  await press('视讯');
  await expect.poll(readTotals).toMatchObject({ 盈利总额: '1.13', 小费: '0.50' });

  await control({ fault: 'refuse', method: games.ag, message: '系统繁忙', times: 1 });
  const startDate = await chooseDays(5);
  await page.getByText('系统繁忙').waitFor();
  expect(await readTotals()).toEqual({});
  await answer(games.ag, { totalIncomeMoney: '2.50' });
  await press('刷新');
  await expect.poll(readTotals).toMatchObject({ 盈利总额: '2.50' });
  const last = calls.filter(({ method }) => method === games.ag).at(-1);
  expect(last).toMatchObject({ startDate, gameKind: '1,3' });

  await press('视讯');
  await press('红包');
  await tap(page.getByRole('tab', { name: '普通红包' }));
  await expect
    .poll(async () => Object.keys(await readTotals()))
    .toEqual(['盈利总额', '发包总额', '抢包总额', '红包退回总额']);
  await control({ setting: 'SHOW_USER_REPORT', value: 'false' });
  await page.getByText('个人报表暂时不可用').waitFor();
});
