/*
 * Connects the user's account with the BBlive games: it creates a session, reads the balance,
 * moves money in and out, fetches a game's address and lists bets and totals. Both transfers are
 * built by `moveAll` from nothing but a method name. The bet lists differ in whose bets they ask
 * for, but share one reader.
 */
import { GameBet } from '../../domain/games/GameBet';
import type { UserBetsRequest } from '../../domain/games/UserBetsRequest';
import { asText } from '../../domain/json/read';
import { Money } from '../../domain/money/Money';
import { PageResult } from '../../domain/paging/PageResult';
import type { PageNumber } from '../../domain/paging/Paginator';
import { GameReport } from '../../domain/reports/GameReport';
import { HttpUtil } from '../HttpUtil';
import { moveAll } from '../moveMoney';
import { readNothing } from '../readNotice';

/** "3" live video, "5" electronic games. */
type GameKind = { gamekind: '3' | '5' };

/** A lobby, or a game by its type and code. */
export type BBliveGame = {
  /**
   * The one field that is always needed; the others only narrow the choice down.
   */
  uriMethod: string;
  activeSite?: 'live' | 'casino';
  gametype?: string;
  gamecode?: string;
};

export const ThirdGameBBliveApi = {
  createSession: () => HttpUtil.call('bblive.createSession', '1.0', {}, readNothing),

  getBalance: () => HttpUtil.call('bblive.check.usr.balance', '1.0', {}, Money.fromJson),
  transferIn: moveAll('bblive.transfer.in'),
  transferOut: moveAll('bblive.transfer.out'),

  // The fields are sent exactly as given, so the caller must choose a combination that fits
  // together.
  getGameUrl: (params: BBliveGame) => HttpUtil.call('bblive.getGameUrl', '1.0', params, asText),

  // Bets need `GameBet.fromBBliveJson` here, not the `GameBet.fromJson` used for AG bets, although
  // both give pages of bets. The filter is also spelled `gamekind` and holds a text such as '3',
  // not a number.
  betRecord: (params: GameKind & { currentPage: PageNumber }) =>
    HttpUtil.call('bblive.bet.record', '1.0', params, PageResult.of(GameBet.fromBBliveJson)),

  queryUserBrokerageBetRecord: (params: GameKind & UserBetsRequest) =>
    HttpUtil.call(
      'bblive.query.user.brokerage.bet.record',
      '1.0',
      params,
      PageResult.of(GameBet.fromBBliveJson),
    ),

  /** `gamekind` is a list with commas. */
  findBBliveReport: (startDate: string, endDate: string, gamekind: string) =>
    HttpUtil.call('bblive.report', '1.0', { startDate, endDate, gamekind }, GameReport.fromJson),
};
