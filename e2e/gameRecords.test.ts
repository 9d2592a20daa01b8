import { beforeEach, expect, it } from 'vitest';
import { calls, control, open, page } from './browser';
import { answerRows, arrive, main, press, readRows, tap } from './hands';

beforeEach(() => open('/', { member: 'linxia' }));

const time = 1_798_765_432_000;
const money = (amount: string) => ({ cent: Math.round(Number(amount) * 1000), amount });

const tab = (name: string) => page.getByRole('tab', { name, exact: true });

const openRecords = () => press('投注记录');

/** Selects a kind of game in the title bar. */
const choose = async (present: string, kind: string) => {
  await press(present);
  await press(kind);
};

it("shows bets on electronic and live games by each provider's rules", async () => {
  const bet = { betTime: time, gameType: 'DEMO', gameCode: 'T7', betAmount: money('20.00') };
  await answerRows('ag.query.br', [
    { ...bet, billNo: '90071992547409931', netAmount: money('19.00') },
    { ...bet, billNo: '2', gameInfo: { gameName: '山海' }, netAmount: money('-20.00') },
    { ...bet, billNo: '3', dataType: 'HSR', netAmount: money('-5.00') },
    {},
  ]);
  const liveBet = { wagersDate: time, gameType: 7, betAmount: money('1.00') };
  await answerRows('bblive.bet.record', [
    { ...liveBet, wagersId: 1, roundNo: 12, payoff: money('0.95') },
    { ...liveBet, wagersId: 2 },
  ]);
  await answerRows('pgsoft.game.bet.record', [{ ...bet, billNo: '4', netAmount: money('3.00') }]);

  await openRecords();
  await choose('数字', '视讯');
  expect(await readRows()).toEqual([
    '订单号：90071992547409931 DEMO T7 -20.00元 赢19.00元',
    '订单号：2 山海 T7 -20.00元 输-20.00元',
    '订单号：3 DEMO T7 -20.00元 派彩-5.00元',
    '订单号： -0.00元 输0.00元',
  ]);
  await tap(tab('BB视讯'));
  expect(await readRows()).toEqual([
    '订单号：1 7 第12场 -1.00元 赢0.95元',
    '订单号：2 7 -1.00元 输0.00元',
  ]);
  await choose('视讯', '电子');
  expect(await readRows()).toEqual(['订单号：4 DEMO -20.00元']);
  await tap(tab('AG电子'));
  await readRows();
  expect(calls.filter(({ method }) => method === 'ag.query.br')).toMatchObject([
    { gameKind: '1', currentPage: '1' },
    { gameKind: '2', currentPage: '1' },
  ]);
});

it('shows a sports bet as lost only if it was', async () => {
  const bet = {
    adddate: time,
    gtype: 'FT',
    wtype: '独赢',
    gold: money('10.00'),
    tnameHome: '海风',
  };
  const results = { 0: '9.50', W: '9.50', L: '0.00', P: '0.00', A: '0.00', D: '0.00' };
  await answerRows(
    'ibo.query.wager.data',
    Object.entries(results).map(([result, won]) => ({
      ...bet,
      id: 5,
      result,
      wingoldD: money(won),
    })),
  );
  const round = { betTime: time, gameType: 'TN', betAmount: money('20.00') };
  await answerRows('sbosoft.game.bet.record', [
    { ...round, billNo: 'a_b_123', netAmount: { amount: 35.5 } },
    { ...round, billNo: '124', netAmount: { amount: -20 } },
  ]);

  await openRecords();
  await choose('数字', '体育');
  expect(await readRows()).toEqual(
    ['未有结果 可贏金额：9.50元', '贏 赢：9.50元', '输 输：-10.00元', '合', '还原', '取消'].map(
      (outcome) => `交易单序号：5 FT 海风,未知 -10.00元 独赢 ${outcome}`,
    ),
  );
  await tap(tab('SBO体育'));
  await tap(tab('已结算'));
  expect(await readRows()).toEqual([
    '交易单序号：123 TN -20.00元 赢35.5元',
    '交易单序号：124 TN -20.00元 输20元',
  ]);
  expect(calls.filter(({ method }) => method === 'sbosoft.game.bet.record').at(-1)).toMatchObject({
    currentPage: '1',
    settle: '1',
  });
});

it('requests card games of the selected days, and retries after a failure', async () => {
  await control({ fault: 'refuse', method: 'chess.game.record', times: 1 });
  await openRecords();
  await choose('数字', '棋牌');
  await page.getByText('加载失败，请重试').waitFor();
  const game = { id: 8, createTime: time, gameTypeName: '斗地主', gameLevelName: '初级房' };
  await answerRows('chess.game.record', [{ ...game, inputMoney: 500, costMoney: -3500 }]);
  await press('刷新');
  expect(await readRows()).toEqual(['游戏编号：8 斗地主 初级房 -0.50元 输-3.50元']);

  await answerRows('chess.game.record', []);
  const first = page.getByLabel('开始日期');
  const today = await first.inputValue();
  const earlier = new Date(Date.parse(today) - 3 * 86_400_000).toISOString().slice(0, 10);
  await first.fill(earlier);
  await page.getByText('没有查到相关记录').waitFor();
  expect(calls.filter(({ method }) => method === 'chess.game.record').at(-1)).toMatchObject({
    startTime: `${earlier} 00:00:00`,
    endTime: `${today} 23:59:59`,
    page: '1',
  });
});

it('shows red packets with the result of their game, and each one in full', async () => {
  const packet = { receiveTime: time, createdTime: time, totalMoney: '10.00', quantity: 5 };
  const thunder = {
    ...packet,
    remark: '周末',
    packetType: { code: 30, descrip: '' },
    thunderNum: 7,
  };
  await answerRows('find.red.packet.participation.logs', [
    { ...thunder, id: 1, isSender: 0, receivedMoney: '2.17', resultMoney: '15.00' },
    { ...thunder, id: 2, isSender: 1, resultMoney: '0.00', backMoney: '3.00' },
  ]);
  const taken = { nickName: '小满', receiveMoney: '2.17', receiveTime: '20:16:08' };
  await control({
    fault: 'body',
    method: 'find.receive.logs',
    body: [
      { ...taken, cattleString: '牛七', hitThunderString: '中雷' },
      { ...taken, avatar: 'user/2.png' },
    ],
  });

  await openRecords();
  await choose('数字', '红包');
  expect(await readRows()).toEqual([
    '红包编号：1 周末 (领包) 10.00元-5包-雷号7 领取金额：2.17元 中雷赔付金额：15.00元',
    '红包编号：2 周末 (发包) 10.00元-5包-雷号7 赢取金额：0.00元 退回金额：3.00元',
  ]);
  await tap(page.getByRole('button', { name: '红包编号：1' }));
  await page.getByText('中雷赔付金额：15.00元').or(page.getByText('领取详情')).last().waitFor();
  await page.getByText('20:16:08').first().waitFor();
  await arrive();
  const details = await main().innerText();
  expect(details.split(/\s+/).join(' ')).toMatch(
    /雷号： 7 赔率： 1\.5 玩法： 领包 中雷个数： 1 领取金额： 2\.17元 .* 中雷赔付金额： 15\.00元 领取详情 小满 牛七 中雷 领取金额：2\.17元/,
  );
  const pictures = await main()
    .locator('li svg')
    .evaluateAll((all) => all.map((picture) => picture.innerHTML));
  expect(new Set(pictures).size).toBe(2);
  await page.goBack();

  await answerRows('find.red.packet.participation.logs', [
    { ...packet, id: 3, resultMoney: '8.00', receivedMoney: '1.00' },
    { ...packet, id: 4, resultMoney: '-5.00', isSender: 1 },
    { ...packet, id: 5, resultMoney: '0.00', thunderNum: 0 },
  ]);
  await tap(tab('牛牛红包'));
  expect(await readRows()).toEqual([
    '红包编号：3 (领包) 10.00元-5包 赢取金额：8.00元',
    '红包编号：4 (发包) 10.00元-5包 赔付金额：-5.00元',
    '红包编号：5 (领包) 10.00元-5包',
  ]);
});
