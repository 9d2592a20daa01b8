import { GameBet } from '../../domain/games/GameBet';
import type { UserBetsRequest } from '../../domain/games/UserBetsRequest';
import { asJsonText, asMap, asText, readMap, readText, required } from '../../domain/json/read';
import { Money } from '../../domain/money/Money';
import { PageResult } from '../../domain/paging/PageResult';
import type { PageNumber } from '../../domain/paging/Paginator';
import { GameReport } from '../../domain/reports/GameReport';
import { HttpUtil } from '../HttpUtil';
import { moveAll } from '../moveMoney';

const readGameUrl = asJsonText((json) =>
  required(readText, required(readMap, asMap(json), 'data'), 'game_url'),
);

export const ThirdGameJDBApi = {
  checkBalance: () => HttpUtil.call('jdbsoft.game.check.balance', '1.0', {}, Money.fromJson),
  transferIn: moveAll('jdbsoft.game.transfer.in'),
  transferOut: moveAll('jdbsoft.game.transfer.out'),

  isGameValid: (gameId: string) =>
    HttpUtil.call(
      'jdbsoft.game.enable',
      '1.0',
      { gameId },
      (body) => required(readMap, asMap(body), 'data').jdbgame_enable === 'Y',
    ),

  /** Returns the game's address. */
  launchGame: (gameId: string) =>
    HttpUtil.call('jdbsoft.game.launch', '1.0', { gameId }, readGameUrl, {
      isReturnStringOnly: true,
    }),

  launchGameLobbyHTML: () =>
    HttpUtil.call('jdbsoft.game.lobbyhtml', '1.0', {}, asText, { isReturnStringOnly: true }),

  betRecord: (currentPage: PageNumber) =>
    HttpUtil.call(
      'jdbsoft.game.bet.record',
      '1.0',
      { currentPage },
      PageResult.of(GameBet.fromJson),
    ),

  brokerage: (params: UserBetsRequest) =>
    HttpUtil.call(
      'jdbsoft.query.user.brokerage.br',
      '1.0',
      { gameKind: 1, ...params },
      PageResult.of(GameBet.fromJson),
    ),

  findJDBGameReport: (startDate: string, endDate: string) =>
    HttpUtil.call('jdbsoft.game.report', '1.0', { startDate, endDate }, GameReport.fromJson),
};
