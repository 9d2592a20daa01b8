/*
 * Answers the calls that list bets on outside games and total them. Each entry of the table at the
 * end joins a provider, the parameter names it accepts and a function that writes one bet in that
 * provider's own format. A call first passes the parameter check in `member`, then the bets are
 * read from `state.gameBets`, filtered by `matchesFilters`, and either paginated or summed.
 * Nothing here changes the state. Amounts are thousandths of a 元, so 1500 is 1.50 元, until a
 * describing function or `report` converts them.
 */
import type { GameBet, Provider } from '../records/GameBets';
import { isBetween } from '../state/dates';
import { decimal, money } from '../state/money';
import { type Methods, member } from './method';
import { paginate } from './paginate';

/**
 * A loose view of the parameters: it lets shared code ask for names that a particular call hasn't
 * declared, which then read as undefined.
 */
type Texts = Readonly<Record<string, string>>;
type Describe = (bet: GameBet) => unknown;

/** All these calls have the same filters, under different names. */
const matchesFilters = (bet: GameBet, params: Texts) => {
  // `||` also skips an empty text, which is what a missing optional parameter becomes. The value
  // may be a comma-separated list: "1,3" keeps bets of kind 1 or 3.
  const kinds = params.gameKind || params.gamekind;
  // A call declares at most one of these pairs. The dates filter only when both ends are given.
  // Below, a `settle` of "0" keeps open bets, another non-empty value keeps the rest, and an empty
  // or undeclared one keeps both.
  const first = params.startDate ?? params.startTime ?? params.dateStart;
  const last = params.endDate ?? params.endTime ?? params.dateEnd;
  return (
    (!kinds || kinds.split(',').includes(bet.kind)) &&
    (!first || !last || isBetween(bet.time, first, last)) &&
    (!params.settle || (params.settle === '0') === (bet.state === 'open'))
  );
};

/**
 * Builds a call that lists the member's own bets. All `names` without a question mark are
 * required, and names outside the list are refused, so a filter works only if it is declared here.
 */
const listBets = (provider: Provider, names: readonly string[], describe: Describe) =>
  member(names, ({ params, state, account }) => {
    // Some calls name the page `page` and others `currentPage`; `page` wins if both are there.
    const { currentPage = '1', page = currentPage }: Texts = params;
    const bets = state.gameBets
      .list(account, provider)
      .filter((bet) => matchesFilters(bet, params));
    return paginate(bets, { currentPage: page }, describe);
  });

/** Lists the bets of the agent's invited users. */
const listInvitedBets = (provider: Provider, describe: Describe, kindName: readonly string[]) =>
  member(
    ['startTime', 'endTime', 'currentPage', 'userName', ...kindName],
    ({ params, state, account }) => {
      // Users are narrowed by name before their bets are loaded. An empty `userName` keeps all of
      // them, since each text includes the empty one. The bets arrive grouped by user, so they
      // must be sorted by time before paging, or a page would show one user's bets after
      // another's.
      const bets = state.commissions
        .listFriends(account)
        .filter(({ name }) => name.includes(params.userName ?? ''))
        .flatMap((user) => state.gameBets.list(user, provider))
        .filter((bet) => matchesFilters(bet, params))
        .sort((one, other) => other.time - one.time);
      return paginate(bets, { currentPage: params.currentPage ?? '' }, describe);
    },
  );

const sum = (bets: readonly GameBet[], read: (bet: GameBet) => number) =>
  bets.reduce((total, bet) => total + read(bet), 0);

/** Totals all settled bets. Every bet returns 1 % of its stake as a bonus. */
const report = (
  provider: Provider,
  kindName: readonly string[] = [],
  write: (cent: number) => unknown = decimal,
) =>
  member(['startDate', 'endDate', ...kindName], ({ params, state, account }) => {
    // Open and returned bets are left out, so their stakes count neither as turnover nor towards
    // the bonus.
    const bets = state.gameBets
      .list(account, provider)
      .filter((bet) => bet.state === 'settled' && matchesFilters(bet, params));
    const stakes = sum(bets, ({ stake }) => stake);
    const net = sum(bets, (bet) => bet.net);
    // `net` is the gain or loss after the stake, so stake plus net is what was paid out. With
    // stakes of 100,000 and a net of -20,000, the winnings are 80,000, the bonus 1,000 and the
    // income -19,000, that is -19 元.
    return {
      totalBettingMoney: write(stakes),
      totalWinningMoney: write(stakes + net),
      totalOfferMoney: write(stakes / 100),
      totalIncomeMoney: write(net + stakes / 100),
      donateFee: write(sum(bets, ({ tip }) => tip)),
    };
  });

/** Longer than a double can hold, like the ids of real providers. */
const writeLongId = ({ id, time }: GameBet) => `${time}${String(id).slice(-4)}`;

/**
 * For the providers whose reports carry JSON numbers instead of the output of `decimal`.
 */
const writeNumber = (cent: number) => Number(decimal(cent));

const gameBet: Describe = (bet) => ({
  billNo: writeLongId(bet),
  betTime: bet.time,
  gameType: 'DEMO',
  gameInfo: { gameName: bet.game },
  gameCode: `GC${bet.id}`,
  betAmount: money(bet.stake),
  netAmount: money(bet.net),
  // Wins in fishing games count as payouts.
  dataType: bet.game === '捕鱼海湾' && bet.net > 0 ? 'HSR' : 'BR',
  playerName: bet.account.name,
});

/**
 * `roundNo` appears for bets of kind 3 only, because spreading `false` adds no member. It is the
 * id's last two digits without leading zeros: id 1234 gives 34, id 1205 gives 5.
 */
const liveBet: Describe = (bet) => ({
  wagersId: writeLongId(bet),
  wagersDate: bet.time,
  gameType: 'DEMO',
  gameInfo: { gameName: bet.game },
  ...(bet.kind === '3' && { roundNo: bet.id % 100 }),
  betAmount: money(bet.stake),
  payoff: money(bet.net),
  userName: bet.account.name,
});

/**
 * Amounts stay plain thousandths here, unlike in the other formats. The room name follows from the
 * stake: more than 25 元 is the higher room, exactly 25 元 still the lower one.
 */
const cardBet = ({ id, account, game, time, stake, net }: GameBet) => ({
  id,
  createTime: time,
  gameTypeName: game,
  gameLevelName: stake > 25_000 ? '高级房' : '初级房',
  inputMoney: stake,
  costMoney: net,
  userName: account.name,
});

/**
 * The list of invited users needs money objects where the member's own list has plain numbers. The
 * two amounts must come after the spread, as later members replace earlier ones.
 */
const invitedCardBet: Describe = (bet) => ({
  ...cardBet(bet),
  inputMoney: money(bet.stake),
  costMoney: money(bet.net),
});

/**
 * The state is checked before the net amount, since only a settled bet is judged by it. A returned
 * bet takes one of three letters by its id, for example "A" for id 7 (7 % 3 = 1). A settled bet
 * with a net of exactly 0 counts as "L".
 */
const findResult = ({ id, state, net }: GameBet) => {
  if (state === 'open') return '0';
  if (state === 'returned') return ['P', 'A', 'D'][id % 3];
  return net > 0 ? 'W' : 'L';
};

/**
 * Details that the bet doesn't record are derived from its id, so the same bet looks the same on
 * each request. Id 6 gives 白沙湾联合队 as the away team, 让球 as the type and "I" as the odds letter.
 * `wingoldD` is cut off at 0, so a loss shows only in `result`.
 */
const matchBet: Describe = (bet) => ({
  id: writeLongId(bet),
  adddate: bet.time,
  gtype: 'FT',
  gameInfo: { gameName: bet.game },
  tnameHome: '海风队',
  tnameAway: bet.id % 2 ? '山岚队' : '白沙湾联合队',
  gold: money(bet.stake),
  wtype: bet.id % 3 ? '独赢' : '让球',
  odds: 'HMIE'[bet.id % 4],
  result: findResult(bet),
  wingoldD: money(Math.max(0, bet.net)),
  username: bet.account.name,
});

/**
 * The net amount is a plain number of 元 inside an object: 1500 becomes 1.5. It stays 0 while the
 * bet is open.
 */
const roundBet: Describe = ({ id, account, game, time, stake, net, state }) => ({
  billNo: `SBO_${id}_${time}`,
  betTime: time,
  gameType: 'DEMO',
  gameInfo: { gameName: game },
  round: String(id % 9),
  betAmount: money(stake),
  netAmount: { amount: state === 'open' ? 0 : net / 1000 },
  username: account.name,
});

/**
 * All four are required. The dates reach `matchesFilters` as `dateStart` and `dateEnd`.
 */
const sports = ['currentPage', 'dateStart', 'dateEnd', 'settle'];

/** Bets on outside games and their totals. */
export const gameRecordMethods: Methods = {
  'ag.query.br': listBets('AG', ['gameKind', 'currentPage'], gameBet),
  'ag.query.user.brokerage.br': listInvitedBets('AG', gameBet, ['gameKind']),
  'ag.query.report': report('AG', ['gameKind?']),

  'bblive.bet.record': listBets('BB', ['gamekind', 'currentPage'], liveBet),
  'bblive.query.user.brokerage.bet.record': listInvitedBets('BB', liveBet, ['gamekind']),
  'bblive.report': report('BB', ['gamekind']),

  'pgsoft.game.bet.record': listBets('PG', ['currentPage'], gameBet),
  'pgsoft.query.user.brokerage.br': listInvitedBets('PG', gameBet, ['gameKind']),
  'pgsoft.game.report': report('PG', [], writeNumber),

  'jdbsoft.game.bet.record': listBets('JDB', ['currentPage'], gameBet),
  'jdbsoft.query.user.brokerage.br': listInvitedBets('JDB', gameBet, ['gameKind']),
  'jdbsoft.game.report': report('JDB', [], writeNumber),

  'ibo.query.wager.data': listBets('IBO', sports, matchBet),
  'ibo.query.user.brokerage.wager.data': listInvitedBets('IBO', matchBet, []),
  'ibo.report': report('IBO'),

  'sbosoft.game.bet.record': listBets('SBO', sports, roundBet),
  'sbosoft.query.user.brokerage.br': listInvitedBets('SBO', roundBet, ['gameKind']),
  'sbosoft.game.report': report('SBO'),

  'chess.game.record': listBets('棋牌', ['startTime', 'endTime', 'page'], cardBet),
  'chess.game.query.user.brokerage.record': listInvitedBets('棋牌', invitedCardBet, []),
  'chess.game.find.report': report('棋牌'),
};
