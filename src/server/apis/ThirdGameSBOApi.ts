import { SboBet } from '../../domain/games/SboBet';
import type { SportsBetsRequest } from '../../domain/games/SportsBetsRequest';
import type { UserBetsRequest } from '../../domain/games/UserBetsRequest';
import { asJsonText, asMap, readText, required } from '../../domain/json/read';
import { PageResult } from '../../domain/paging/PageResult';
import { GameReport } from '../../domain/reports/GameReport';
import { HttpUtil } from '../HttpUtil';
import { moveAll } from '../moveMoney';

/** The server omits the scheme of the address. */
const readGameUrl = asJsonText((json) => `https:${required(readText, asMap(json), 'data')}`);

export const ThirdGameSBOApi = {
  transferOut: moveAll('sbosoft.game.transfer.out'),

  /** Returns the game's address. */
  launchGame: (gameId: string) =>
    HttpUtil.call('sbosoft.game.launch', '1.0', { gameId }, readGameUrl, {
      isReturnStringOnly: true,
    }),

  betRecord: (params: SportsBetsRequest) =>
    HttpUtil.call('sbosoft.game.bet.record', '1.0', params, PageResult.of(SboBet.fromJson)),

  brokerage: (params: UserBetsRequest) =>
    HttpUtil.call(
      'sbosoft.query.user.brokerage.br',
      '1.0',
      { gameKind: 1, ...params },
      PageResult.of(SboBet.fromJson),
    ),

  findJDBGameReport: (startDate: string, endDate: string) =>
    HttpUtil.call('sbosoft.game.report', '1.0', { startDate, endDate }, GameReport.fromJson),
};
