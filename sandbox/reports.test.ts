/*
 * Compares the totals the sandbox reports with sums over the records it lists, calling it through
 * the app's own API classes. One server, with its clock set to a fixed noon, serves all tests.
 * Records are collected from all pages, reduced to pairs of stake and net result, and added up as
 * whole numbers before they are formatted like the reports. The commission tests do the same for
 * friends' bets, and the last one changes the state by claiming money and adding a bet.
 */
import { afterAll, describe, expect, it } from 'vitest';
import { RuntimeData } from '../src/device/RuntimeData';
import type { RedPacketKind } from '../src/domain/chat/RedPacketKind';
import { Money } from '../src/domain/money/Money';
import type { PageResult } from '../src/domain/paging/PageResult';
import type { PageNumber } from '../src/domain/paging/Paginator';
import { LotteryOrderApi } from '../src/server/apis/LotteryOrderApi';
import { OauthApi } from '../src/server/apis/OauthApi';
import { RedPacketApi } from '../src/server/apis/RedPacketApi';
import { SettlementApi } from '../src/server/apis/SettlementApi';
import { UserBrokerageApi } from '../src/server/apis/UserBrokerageApi';
import { providerCalls } from '../src/services/providers/providerCalls';
import { formatDay, isBetween } from './state/dates';
import { startSandbox } from './testing/startSandbox';

const server = await startSandbox();
afterAll(server.close);
// Midnight would change today's sums between two requests.
const noon = '2027-01-15T12:00:00+08:00';
await server.control({ reset: true, time: noon });
// The API classes are pointed at the sandbox here, before the first test calls them.
RuntimeData.apiServer = `${server.url}/api`;
RuntimeData.set('sessionId', (await server.logIn()).sessionId);

const DAY = 86_400_000;
/**
 * With the fixed noon these days are 2026-12-06 and 2027-01-13. The range stays clear of today, so
 * bets of the current day don't matter.
 */
const startDate = formatDay(Date.parse(noon) - 40 * DAY);
const endDate = formatDay(Date.parse(noon) - 2 * DAY);
const days = { startDate, endDate };

type Fetch<Row> = (currentPage: PageNumber) => Promise<PageResult<Row>>;

/**
 * Follows the paginator until there is no next page. Rows keep the order in which the pages
 * deliver them.
 */
const listPages = async <Row>(fetch: Fetch<Row>) => {
  const rows: Row[] = [];
  for (let page: PageNumber | undefined = 1; page; ) {
    const { data, paginator } = await fetch(page);
    rows.push(...data);
    page = paginator.hasNextPage ? paginator.nextPage : undefined;
  }
  return rows;
};

/** Every row of those days, from all pages. */
const listAll = async <Row>(fetch: Fetch<Row>, readTime: (row: Row) => number | undefined) => {
  // Some of the requests passed in, such as those for casino bets and lottery orders, carry no
  // dates, so the days are selected here. A row without a time counts as 1970 and drops out.
  const rows = await listPages(fetch);
  return rows.filter((row) => isBetween(readTime(row) ?? 0, startDate, endDate));
};

/**
 * Adds thousandths and formats the sum once, so nothing is rounded on the way: 10,000,000 becomes
 * "10000.00". A missing value counts as zero.
 */
const add = <Row>(rows: readonly Row[], read: (row: Row) => number | undefined) =>
  Money.fromCent(rows.reduce((sum, row) => sum + (read(row) ?? 0), 0)).amount;

/** A stake and the win or loss. */
type Bet = readonly [stake: number, net: number];

const listCasino = async (provider: 'ag' | 'bb' | 'pg' | 'jdb', kind: 'electronic' | 'video') => {
  const fetch = (currentPage: PageNumber) =>
    providerCalls[provider].findBets({ currentPage }, kind);
  const bets = await listAll(fetch, ({ betTime }) => betTime);
  return bets.map(({ betAmount, netAmount }): Bet => [betAmount.cent, netAmount.cent]);
};

/**
 * Asks for settled bets and then also filters by result, because the report is compared with wins
 * and losses.
 */
const listIbo = async () => {
  const request = { ...days, isSettled: true };
  const bets = await listAll(
    (currentPage) => providerCalls.ibo.findBets({ ...request, currentPage }),
    ({ adddate }) => adddate,
  );
  // A win amount of zero stands for a lost stake: a bet of 50,000 with 0 becomes [50000, -50000],
  // which adds nothing to the winnings.
  return bets
    .filter(({ result }) => 'WL'.includes(result))
    .map(({ gold, wingoldD }): Bet => [gold.cent, wingoldD.cent || -gold.cent]);
};

const listChess = async () => {
  const bets = await listAll(
    (currentPage) => providerCalls.chess.findBets({ ...days, currentPage }),
    ({ createTime }) => createTime,
  );
  // In spite of its name, costMoney is used as the net result, not as a second stake.
  return bets.map(({ inputMoney, costMoney }): Bet => [inputMoney.cent, costMoney.cent]);
};

/**
 * Turns an amount in text form into a whole number of thousandths, so that "0.50" becomes 500.
 */
const read = (amount: string) => Money.fromText(amount).cent;

/**
 * Winnings of an order include the stake, so the net result is the difference: a stake of 10.00
 * that wins 19.80 gives [10000, 9800].
 */
const listLottery = async () => {
  const fetch = (currentPage: PageNumber) =>
    LotteryOrderApi.getLotteryOrderPage({ currentPage, pageSize: 100, state: 'FINISH' });
  const orders = await listAll(fetch, ({ createdTime }) => createdTime);
  return orders.map(
    ({ totalMoney, winningMoney }): Bet => [
      read(totalMoney),
      read(winningMoney) - read(totalMoney),
    ],
  );
};

const { ag, bb, pg, jdb, ibo, chess } = providerCalls;

// Each row has a title, the report and the matching records. Both are functions, so that their
// requests start within their own test and not while the table is built.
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
])('reports for %s the totals of its records', async (_, findReport, listBets) => {
  const bets = await listBets();
  // Without enough records, a report of zeros would match an empty list.
  expect(bets.length).toBeGreaterThan(5);
  // The reported winnings are gross, so the stake is added back: [10000, 9800] counts as 19,800
  // and a lost bet as 0.
  expect(await findReport()).toMatchObject({
    totalBettingMoney: add(bets, ([stake]) => stake),
    totalWinningMoney: add(bets, ([stake, net]) => stake + net),
  });
});

it.each<RedPacketKind>(['thunder', 'cattle', 'normal'])(
  'reports for %s packets the totals of their records',
  async (packetType) => {
    // This request has no dates either; listAll selects the days by the time of receipt.
    const parts = await listAll(
      (currentPage) =>
        RedPacketApi.findParticipationLogs({ currentPage, pageSize: 15, packetType }),
      ({ receiveTime }) => receiveTime,
    );
    // Hides the outer function of the same name, because amounts can be missing in these rows.
    const read = (amount = '0') => Money.fromText(amount).cent;
    /** For thunder packets, payments have no sign. */
    const isLoss = ({ isSender, resultMoney = '0' }: (typeof parts)[number]) =>
      packetType === 'thunder' ? !isSender : resultMoney.startsWith('-');
    // Both totals are compared without a sign. A cattle result of "-3.00" adds 3.00 to the losses;
    // in thunder packets the role decides, so a receiver's 7.50 is a loss and a sender's 7.50 a
    // win.
    const addResults = (wantsLoss: boolean) =>
      add(parts, (part) => (isLoss(part) === wantsLoss ? Math.abs(read(part.resultMoney)) : 0));
    expect(parts.length).toBeGreaterThan(5);
    // The sent, received and returned sums are compared for thunder and normal packets only. For
    // cattle the spread value is false and adds no fields.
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

describe('the commission of an agent', () => {
  // Used with the tests' date range, with single days and with the whole past, so the dates are
  // parameters.
  const listLogs = (startTime: string, endTime: string) =>
    listPages((currentPage) =>
      UserBrokerageApi.findUserBrokerageLog({ currentPage, pageSize: 1000, startTime, endTime }),
    );
  const addCommission = (logs: Awaited<ReturnType<typeof listLogs>>) =>
    add(logs, ({ brokerageMoney }) => read(brokerageMoney));

  it('is earned with every settled bet of a friend', async () => {
    const logs = await listLogs(startDate, endDate);
    const request = { ...days, userName: '' };
    // The request takes one state at a time, so lost and won orders are fetched separately and
    // joined.
    const orders = await Promise.all(
      (['LOSE', 'WINNING'] as const).map((state) =>
        listPages((currentPage) =>
          UserBrokerageApi.findSonBrokerageUsersBettingOrders({
            startTime: startDate,
            endTime: endDate,
            userName: '',
            currentPage,
            state,
          }),
        ),
      ),
    );
    // Asks for each listed pair of provider and kind; the results are flattened below.
    const casino = await Promise.all(
      (
        [
          [ag, 'electronic'],
          [ag, 'video'],
          [bb, 'electronic'],
          [bb, 'video'],
          [pg, 'video'],
          [jdb, 'video'],
        ] as const
      ).map(([provider, kind]) =>
        listPages((currentPage) => provider.findInvitedBets({ ...request, currentPage }, kind)),
      ),
    );
    const matches = await listPages((currentPage) =>
      ibo.findInvitedBets({ ...request, currentPage }),
    );
    const rounds = await listPages((currentPage) =>
      providerCalls.sbo.findInvitedBets({ ...request, currentPage }),
    );
    const cards = await listPages((currentPage) =>
      chess.findInvitedBets({ ...request, currentPage }),
    );
    // One stake for each bet that should have earned commission. Matches are filtered by result
    // and rounds with a net amount of zero are left out, since no log is expected for them.
    const stakes = [
      ...orders.flat().map(({ totalMoney }) => read(totalMoney)),
      ...casino.flat().map(({ betAmount }) => betAmount.cent),
      ...matches.filter(({ result }) => 'WL'.includes(result)).map(({ gold }) => gold.cent),
      ...rounds.filter(({ netAmount }) => netAmount !== 0).map(({ betAmount }) => betAmount.cent),
      ...cards.map(({ inputMoney }) => inputMoney.cent),
    ];
    // The number is compared as well as the sum, because a missing and a doubled log could
    // otherwise offset each other.
    expect(logs).toHaveLength(stakes.length);
    expect(add(logs, ({ totalBettingMoney }) => read(totalBettingMoney))).toBe(
      add(stakes, (stake) => stake),
    );

    const { data: friends } = await UserBrokerageApi.findSonBrokerageUsers({
      startTime: startDate,
      endTime: endDate,
      userName: '',
      parentId: '0',
      currentPage: 1,
    });
    // The total shown for a friend must equal the stakes in the logs under that friend's name.
    for (const { userName, totalBettingMoney } of friends)
      expect(totalBettingMoney).toBe(
        add(logs, (log) => (log.bettingUserName === userName ? read(log.totalBettingMoney) : 0)),
      );
  });

  it('equals the sum of claimed and pending commission, also after another claim', async () => {
    const today = formatDay(Date.parse(noon));
    // The first day of the current month, here 2027-01-01. The summary's lastMonthBrokerageMoney
    // is compared with the logs from that day to today.
    const month = `${today.slice(0, 7)}-01`;
    const summary = await UserBrokerageApi.getUserBrokerage();
    expect(summary).toMatchObject({
      todayBrokerageMoney: addCommission(await listLogs(today, today)),
      lastMonthBrokerageMoney: addCommission(await listLogs(month, today)),
      totalBrokerageMoney: addCommission(await listLogs('2000-01-01', today)),
    });

    // Read before the claim, as the starting point for the check of the new balance.
    const { cent } = await OauthApi.getBalance();
    await UserBrokerageApi.receiveBrokerageMoney();
    // A claim moves money from pending to claimed, so all other totals stay as they were.
    expect(await UserBrokerageApi.getUserBrokerage()).toEqual({
      ...summary,
      canReceiveBrokerageMoney: '0.00',
    });
    const logType = 'RECOMMEND_USER_CASH_GIFT';
    const claims = await listPages((currentPage) =>
      OauthApi.getBalanceLogs({ currentPage, pageSize: 20, logType }),
    );
    // Nothing is pending any more, so the claims in the balance log add up to the whole
    // commission.
    expect(add(claims, ({ changeMoney }) => read(changeMoney))).toBe(summary.totalBrokerageMoney);
    expect((await OauthApi.getBalance()).cent).toBe(cent + read(summary.canReceiveBrokerageMoney));
    // With nothing pending, a second claim must fail and not pay zero.
    await expect(UserBrokerageApi.receiveBrokerageMoney()).rejects.toThrow('暂无可领取的礼金');

    const { accounts, gameBets } = server.sandbox.state;
    const friend = accounts.find('xinyue');
    if (!friend) throw new Error('The friend is missing');
    // Put straight into the server's state, since the friend isn't logged in here. The stake of
    // 50,000 is 50.00, and the expected commission of 0.50 is one percent of it.
    gameBets.add(friend, 'PG', { game: '古镇', kind: '1', stake: 50_000, net: -50_000 });
    expect(await UserBrokerageApi.getCanReceiveBrokerageMoney()).toBe('0.50');
  });
});
