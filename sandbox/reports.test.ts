import { afterAll, expect, it } from 'vitest';
import { RuntimeData } from '../src/device/RuntimeData';
import type { RedPacketKind } from '../src/domain/chat/RedPacketKind';
import { Money } from '../src/domain/money/Money';
import type { PageResult } from '../src/domain/paging/PageResult';
import type { PageNumber } from '../src/domain/paging/Paginator';
import { LotteryOrderApi } from '../src/server/apis/LotteryOrderApi';
import { RedPacketApi } from '../src/server/apis/RedPacketApi';
import { SettlementApi } from '../src/server/apis/SettlementApi';
import { providerCalls } from '../src/services/providers/providerCalls';
import { formatDay, isBetween } from './state/dates';
import { startSandbox } from './testing/startSandbox';

const server = await startSandbox();
afterAll(server.close);
RuntimeData.apiServer = `${server.url}/api`;
RuntimeData.set('sessionId', (await server.logIn()).sessionId);

const DAY = 86_400_000;
const startDate = formatDay(Date.now() - 40 * DAY);
const endDate = formatDay(Date.now() - 2 * DAY);
const days = { startDate, endDate };

/** Every row of those days, page by page. */
const listAll = async <Row>(
  fetch: (currentPage: PageNumber) => Promise<PageResult<Row>>,
  readTime: (row: Row) => number | undefined,
) => {
  const rows: Row[] = [];
  for (let page: PageNumber | undefined = 1; page; ) {
    const { data, paginator } = await fetch(page);
    rows.push(...data);
    page = paginator.hasNextPage ? paginator.nextPage : undefined;
  }
  return rows.filter((row) => isBetween(readTime(row) ?? 0, startDate, endDate));
};

const add = <Row>(rows: readonly Row[], read: (row: Row) => number | undefined) =>
  Money.fromCent(rows.reduce((sum, row) => sum + (read(row) ?? 0), 0)).amount;

/** A stake and what was won or lost with it. */
type Bet = readonly [stake: number, net: number];

const listCasino = async (provider: 'ag' | 'bb' | 'pg' | 'jdb', kind: 'electronic' | 'video') => {
  const fetch = (currentPage: PageNumber) =>
    providerCalls[provider].findBets({ currentPage }, kind);
  const bets = await listAll(fetch, ({ betTime }) => betTime);
  return bets.map(({ betAmount, netAmount }): Bet => [betAmount.cent, netAmount.cent]);
};

const listIbo = async () => {
  const request = { ...days, isSettled: true };
  const bets = await listAll(
    (currentPage) => providerCalls.ibo.findBets({ ...request, currentPage }),
    ({ adddate }) => adddate,
  );
  return bets
    .filter(({ result }) => 'WL'.includes(result))
    .map(({ gold, wingoldD }): Bet => [gold.cent, wingoldD.cent || -gold.cent]);
};

const listChess = async () => {
  const bets = await listAll(
    (currentPage) => providerCalls.chess.findBets({ ...days, currentPage }),
    ({ createTime }) => createTime,
  );
  return bets.map(({ inputMoney, costMoney }): Bet => [inputMoney.cent, costMoney.cent]);
};

const listLottery = async () => {
  const fetch = (currentPage: PageNumber) =>
    LotteryOrderApi.getLotteryOrderPage({ currentPage, pageSize: 100, state: 'FINISH' });
  const orders = await listAll(fetch, ({ createdTime }) => createdTime);
  return orders.map(
    ({ totalMoney, winningMoney }): Bet => [
      totalMoney.cent,
      (winningMoney?.cent ?? 0) - totalMoney.cent,
    ],
  );
};

const { ag, bb, pg, jdb, ibo, chess } = providerCalls;

it.each([
  ['lotteries', () => SettlementApi.getSettlementReport(startDate, endDate), listLottery],
  ['AG video', () => ag.findReport(days, 'video'), () => listCasino('ag', 'video')],
  ['AG electronic', () => ag.findReport(days, 'electronic'), () => listCasino('ag', 'electronic')],
  ['BB video', () => bb.findReport(days, 'video'), () => listCasino('bb', 'video')],
  ['BB electronic', () => bb.findReport(days, 'electronic'), () => listCasino('bb', 'electronic')],
  ['PG', () => pg.findReport(days), () => listCasino('pg', 'electronic')],
  ['JDB', () => jdb.findReport(days), () => listCasino('jdb', 'electronic')],
  ['IBO', () => ibo.findReport(days), listIbo],
  ['card games', () => chess.findReport(days), listChess],
])('reports of %s what its records add up to', async (_, findReport, listBets) => {
  const bets = await listBets();
  expect(bets.length).toBeGreaterThan(5);
  expect(await findReport()).toMatchObject({
    totalBettingMoney: add(bets, ([stake]) => stake),
    totalWinningMoney: add(bets, ([stake, net]) => stake + net),
  });
});

it.each<RedPacketKind>(['thunder', 'cattle', 'normal'])(
  'reports of %s packets what their records add up to',
  async (packetType) => {
    const parts = await listAll(
      (currentPage) =>
        RedPacketApi.findParticipationLogs({ currentPage, pageSize: 15, packetType }),
      ({ receiveTime }) => receiveTime,
    );
    const read = (amount = '0') => Money.fromText(amount).cent;
    /** Thunder packets write what was paid without a sign. */
    const isLoss = ({ isSender, resultMoney = '0' }: (typeof parts)[number]) =>
      packetType === 'thunder' ? !isSender : resultMoney.startsWith('-');
    const addResults = (wantsLoss: boolean) =>
      add(parts, (part) => (isLoss(part) === wantsLoss ? Math.abs(read(part.resultMoney)) : 0));
    expect(parts.length).toBeGreaterThan(5);
    expect(await RedPacketApi.queryReport(startDate, endDate, packetType)).toMatchObject({
      totalWinningMoney: addResults(false),
      totalLossMoney: addResults(true),
      ...(packetType !== 'cattle' && {
        sendPacketMoney: add(parts, ({ isSender, totalMoney }) =>
          isSender ? read(totalMoney) : 0,
        ),
        receivePacketMoney: add(parts, ({ receivedMoney }) => read(receivedMoney)),
        totalReturnMoney: add(parts, ({ backMoney }) => read(backMoney)),
      }),
    });
  },
);
