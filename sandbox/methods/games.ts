import { Refusal } from '../protocol/Refusal';
import type { Account } from '../state/Accounts';
import { money } from '../state/money';
import type { State } from '../state/State';
import { type Methods, member, open } from './method';
import { paginate } from './paginate';

/** The provider's wallet takes all that is at hand, or gives all back. */
const moveMoney = (name: string, isInward: boolean) =>
  member([], ({ state, account }) => {
    const held = account.wallets.get(name) ?? 0;
    const moved = isInward ? account.balance : held;
    if (isInward && account.kind > 100)
      throw new Refusal('forbidden', '对不起，试玩账号不能使用此功能');
    account.wallets.set(name, isInward ? held + moved : 0);
    if (moved)
      state.ledger.change(
        account,
        isInward ? -moved : moved,
        'OTHER',
        isInward ? `转入${name}` : `${name}转出`,
      );
    return true;
  });

const showWallet = (name: string) =>
  member([], ({ account }) => money(account.wallets.get(name) ?? 0));

const setUp = member([], () => true);

/** Three small bets of today, made up by `describe`. */
const listBets = <const Name extends string>(
  names: readonly Name[],
  describe: (bet: { index: number; time: number; account: Account }) => unknown,
) =>
  member(names, ({ params, state, account }) => {
    const { currentPage = '1', page = currentPage }: Readonly<Record<string, string>> = params;
    return paginate([1, 2, 3], { currentPage: page }, (index) =>
      describe({ index, time: state.clock.now() - index * 600_000, account }),
    );
  });

const report = <const Name extends string>(names: readonly Name[]) =>
  member(names, () => ({
    totalBettingMoney: '30.00',
    totalWinningMoney: '24.00',
    totalOfferMoney: '0.50',
    totalIncomeMoney: '-5.50',
    donateFee: '0.00',
  }));

const invited = ['startTime', 'endTime', 'currentPage', 'userName'] as const;
const sports = ['currentPage', 'dateStart', 'dateEnd', 'settle'] as const;
const days = ['startDate', 'endDate'] as const;

type Bet = Parameters<Parameters<typeof listBets>[1]>[0];

const gameBet = ({ index, time, account }: Bet) => ({
  billNo: `8${time}`,
  betTime: time,
  gameType: 'DEMO',
  gameInfo: { gameName: '演示游戏' },
  gameCode: `桌${index}`,
  betAmount: money(10_000),
  netAmount: money(index === 1 ? 9500 : -10_000),
  dataType: 'BR',
  playerName: account.name,
  username: account.name,
});

const liveBet = ({ index, time, account }: Bet) => ({
  wagersId: `7${time}`,
  wagersDate: time,
  gameType: 'DEMO',
  roundNo: index,
  betAmount: money(10_000),
  payoff: money(index === 1 ? 9500 : -10_000),
  userName: account.name,
});

const cardBet = ({ index, time, account }: Bet) => ({
  id: time,
  createTime: time,
  gameTypeName: '斗地主',
  gameLevelName: '体验房',
  inputMoney: 10_000,
  costMoney: index === 1 ? 9500 : -10_000,
  userName: account.name,
});

const invitedCardBet = (bet: Bet) => {
  const { inputMoney, costMoney, ...rest } = cardBet(bet);
  return { ...rest, inputMoney: money(inputMoney), costMoney: money(costMoney) };
};

const matchBet = ({ index, time, account }: Bet) => ({
  id: time,
  adddate: time,
  gtype: 'FT',
  gameInfo: { gameName: '足球' },
  tnameHome: '海风队',
  tnameAway: '山岚队',
  gold: money(10_000),
  wtype: '独赢',
  odds: 'H',
  result: ['0', 'W', 'L'][index - 1],
  wingoldD: money(index === 3 ? 0 : 19_000),
  username: account.name,
});

const roundBet = (bet: Bet) => ({
  ...gameBet(bet),
  billNo: `SBO_${bet.index}_${bet.time}`,
  round: String(bet.index),
  netAmount: { amount: bet.index === 1 ? 9.5 : -10 },
});

/** The address of the page that stands for every outside game. */
const gamePage = (origin: string, name: string) =>
  `${origin}/sandbox/game.html?name=${encodeURIComponent(name)}`;

const gameDocument = (origin: string, name: string) =>
  `<!doctype html><meta charset="utf-8"><iframe src="${gamePage(origin, name)}" style="position:fixed;inset:0;width:100%;height:100%;border:0"></iframe>`;

/** Card games are open all day but for 斗地主, which opens at noon for two hours. */
const listOpenTimes = (state: State) =>
  [2, 4, 17, 15, 5, 11, 16, 7, 3, 6, 18, 9].map((gameType) => {
    const day = 86_400_000;
    const start = Math.floor((state.clock.now() + day / 3) / day) * day - day / 3;
    const noon = start + day / 2;
    return gameType === 3
      ? { gameType, startTime: noon, endTime: noon + day / 12 }
      : { gameType, startTime: start, endTime: start + day };
  });

export const gameMethods: Methods = {
  'ag.check.or.create.game.account': setUp,
  'ag.get.balance': showWallet('AG'),
  'ag.transfer.credit.in': moveMoney('AG', true),
  'ag.transfer.credit.out': moveMoney('AG', false),
  'ag.forwardGame': member(['gameType', 'dm'], ({ origin }) => gamePage(origin, 'AG')),
  'ag.query.br': listBets(['gameKind', 'currentPage'], gameBet),
  'ag.query.user.brokerage.br': listBets(['gameKind', ...invited], gameBet),
  'ag.query.report': report([...days, 'gameKind?']),

  'bblive.createSession': setUp,
  'bblive.check.usr.balance': showWallet('BB'),
  'bblive.transfer.in': moveMoney('BB', true),
  'bblive.transfer.out': moveMoney('BB', false),
  'bblive.getGameUrl': member(
    ['uriMethod', 'activeSite?', 'gametype?', 'gamecode?'],
    ({ origin }) => gamePage(origin, 'BB'),
  ),
  'bblive.bet.record': listBets(['gamekind', 'currentPage'], liveBet),
  'bblive.query.user.brokerage.bet.record': listBets(['gamekind', ...invited], liveBet),
  'bblive.report': report([...days, 'gamekind']),

  'chess.game.login.or.register': setUp,
  'chess.game.check.money': showWallet('棋牌'),
  'chess.game.transfer.in': moveMoney('棋牌', true),
  'chess.game.transfer.out': moveMoney('棋牌', false),
  'chess.game.launchGame': member(['checkOpenTime'], ({ params, state }) => ({
    token: crypto.randomUUID(),
    ...(params.checkOpenTime === 'true' && { listGameOpenTime: listOpenTimes(state) }),
  })),
  'chess.game.room.open.time.list.server': open([], ({ state }) => listOpenTimes(state)),
  'chess.game.record': listBets(['startTime', 'endTime', 'page'], cardBet),
  'chess.game.query.user.brokerage.record': listBets(invited, invitedCardBet),
  'chess.game.find.report': report(days),

  'ibo.check.or.create.game.account': setUp,
  'ibo.get.balance': showWallet('IBO'),
  'ibo.deposit': moveMoney('IBO', true),
  'ibo.withdraw': moveMoney('IBO', false),
  'ibo.launchGame': member([], ({ origin }) => ({ launchgameurl: gamePage(origin, 'IBO') })),
  'ibo.query.wager.data': listBets(sports, matchBet),
  'ibo.query.user.brokerage.wager.data': listBets(invited, matchBet),
  'ibo.report': report(days),

  'pgsoft.game.check.balance': showWallet('PG'),
  'pgsoft.game.transfer.in': moveMoney('PG', true),
  'pgsoft.game.transfer.out': moveMoney('PG', false),
  'pgsoft.game.enable': member(['gameId'], () => ({ data: { pggame_enable: 'Y' } })),
  'pgsoft.game.launchhtml': member(['gameId'], ({ origin }) => gameDocument(origin, 'PG')),
  'pgsoft.game.lobbyhtml': member([], ({ origin }) => gameDocument(origin, 'PG')),
  'pgsoft.game.bet.record': listBets(['currentPage'], gameBet),
  'pgsoft.query.user.brokerage.br': listBets(['gameKind', ...invited], gameBet),
  'pgsoft.game.report': report(days),

  'jdbsoft.game.check.balance': showWallet('JDB'),
  'jdbsoft.game.transfer.in': moveMoney('JDB', true),
  'jdbsoft.game.transfer.out': moveMoney('JDB', false),
  'jdbsoft.game.enable': member(['gameId'], () => ({ data: { jdbgame_enable: 'Y' } })),
  'jdbsoft.game.launch': member(['gameId'], ({ origin }) =>
    JSON.stringify({ data: { game_url: gamePage(origin, 'JDB') } }),
  ),
  'jdbsoft.game.lobbyhtml': member([], ({ origin }) => gameDocument(origin, 'JDB')),
  'jdbsoft.game.bet.record': listBets(['currentPage'], gameBet),
  'jdbsoft.query.user.brokerage.br': listBets(['gameKind', ...invited], gameBet),
  'jdbsoft.game.report': report(days),

  'sbosoft.game.transfer.out': moveMoney('SBO', false),
  'sbosoft.game.launch': member(['gameId'], ({ origin }) =>
    JSON.stringify({ data: gamePage(origin, 'SBO').replace(/^https?:/, '') }),
  ),
  'sbosoft.game.bet.record': listBets(sports, roundBet),
  'sbosoft.query.user.brokerage.br': listBets(['gameKind', ...invited], roundBet),
  'sbosoft.game.report': report(days),
};
