/*
 * Connects the user's account with the chess games: it logs in or registers, reads the balance,
 * moves money in and out, launches the game and lists opening times, bets and totals. Both bet
 * lists are read with `ChessGameBet.fromJson`, while the totals use the `GameReport` that the
 * other game providers share.
 */
import { ChessGameBet } from '../../domain/games/ChessGameBet';
import { ChessGameLaunch, GameOpenTime } from '../../domain/games/ChessGameLaunch';
import type { UserBetsRequest } from '../../domain/games/UserBetsRequest';
import { asListOf } from '../../domain/json/read';
import { Money } from '../../domain/money/Money';
import { PageResult } from '../../domain/paging/PageResult';
import type { PageNumber } from '../../domain/paging/Paginator';
import { GameReport } from '../../domain/reports/GameReport';
import { HttpUtil } from '../HttpUtil';
import { moveAll } from '../moveMoney';
import { readNothing } from '../readNotice';

export const ThirdGameChessGameApi = {
  loginOrRegister: () => HttpUtil.call('chess.game.login.or.register', '1.0', {}, readNothing),

  checkMoney: () => HttpUtil.call('chess.game.check.money', '1.0', {}, Money.fromJson),
  transferIn: moveAll('chess.game.transfer.in'),
  transferOut: moveAll('chess.game.transfer.out'),

  // `checkOpenTime` is only passed on to the server; nothing is compared with the opening times
  // here.
  launchGame: (checkOpenTime: boolean) =>
    HttpUtil.call('chess.game.launchGame', '1.0', { checkOpenTime }, ChessGameLaunch.fromJson),

  roomOpenTimeListServer: () =>
    HttpUtil.call(
      'chess.game.room.open.time.list.server',
      '1.0',
      {},
      asListOf(GameOpenTime.fromJson),
    ),

  /** Format of times: "yyyy-MM-dd HH:mm:ss". */
  gameRecordList: (params: { startTime: string; endTime: string; page: PageNumber }) =>
    HttpUtil.call('chess.game.record', '1.0', params, PageResult.of(ChessGameBet.fromJson)),

  // Takes the shared `UserBetsRequest`, unlike `gameRecordList`, which has its own parameters and
  // names the page number `page`.
  queryUserBrokerageBetRecord: (params: UserBetsRequest) =>
    HttpUtil.call(
      'chess.game.query.user.brokerage.record',
      '1.0',
      params,
      PageResult.of(ChessGameBet.fromJson),
    ),

  // Has no filter by kind of game, so the two dates alone choose what is requested.
  findReport: (startDate: string, endDate: string) =>
    HttpUtil.call('chess.game.find.report', '1.0', { startDate, endDate }, GameReport.fromJson),
};
