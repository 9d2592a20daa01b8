import { GameBet } from '../../domain/games/GameBet';
import type { UserBetsRequest } from '../../domain/games/UserBetsRequest';
import { asMap, asText, readMap } from '../../domain/json/read';
import { Money } from '../../domain/money/Money';
import { PageResult } from '../../domain/paging/PageResult';
import type { PageNumber } from '../../domain/paging/Paginator';
import { GameReport } from '../../domain/reports/GameReport';
import { HttpUtil } from '../HttpUtil';
import { moveAll } from '../moveMoney';

export const ThirdGamePGGameApi = {
  checkBalance: () => HttpUtil.call('pgsoft.game.check.balance', '1.0', {}, Money.fromJson),
  transferIn: moveAll('pgsoft.game.transfer.in'),
  transferOut: moveAll('pgsoft.game.transfer.out'),

  isGameValid: (gameId: number) =>
    HttpUtil.call(
      'pgsoft.game.enable',
      '1.0',
      { gameId },
      (body) => readMap(asMap(body), 'data')?.pggame_enable === 'Y',
    ),

  /** Returns the game's page as HTML. */
  launchGameHTML: (gameId: number) =>
    HttpUtil.call('pgsoft.game.launchhtml', '1.0', { gameId }, asText, {
      isReturnStringOnly: true,
    }),

  launchGameLobbyHTML: () =>
    HttpUtil.call('pgsoft.game.lobbyhtml', '1.0', {}, asText, { isReturnStringOnly: true }),

  betRecord: (currentPage: PageNumber) =>
    HttpUtil.call(
      'pgsoft.game.bet.record',
      '1.0',
      { currentPage },
      PageResult.of(GameBet.fromJson),
    ),

  brokerage: (params: UserBetsRequest) =>
    HttpUtil.call(
      'pgsoft.query.user.brokerage.br',
      '1.0',
      { gameKind: 1, ...params },
      PageResult.of(GameBet.fromJson),
    ),

  findPGGameReport: (startDate: string, endDate: string) =>
    HttpUtil.call('pgsoft.game.report', '1.0', { startDate, endDate }, GameReport.fromJson),
};
