import { IboBet } from '../../domain/games/IboBet';
import type { SportsBetsRequest } from '../../domain/games/SportsBetsRequest';
import type { UserBetsRequest } from '../../domain/games/UserBetsRequest';
import { asMap, readText, required } from '../../domain/json/read';
import { Money } from '../../domain/money/Money';
import { PageResult } from '../../domain/paging/PageResult';
import { GameReport } from '../../domain/reports/GameReport';
import { HttpUtil } from '../HttpUtil';
import { moveAll } from '../moveMoney';
import { readNothing } from '../readNotice';

export const ThirdGameIBOApi = {
  checkOrCreateGameAccount: () =>
    HttpUtil.call('ibo.check.or.create.game.account', '1.0', {}, readNothing),

  getBalance: () => HttpUtil.call('ibo.get.balance', '1.0', {}, Money.fromJson),
  /** From the main balance into the game wallet. */
  deposit: moveAll('ibo.deposit'),
  /** From the game wallet back to the main balance. */
  withdraw: moveAll('ibo.withdraw'),

  /** Returns the game's address. */
  launchGame: () =>
    HttpUtil.call('ibo.launchGame', '1.0', {}, (body) =>
      required(readText, asMap(body), 'launchgameurl'),
    ),

  queryWagerData: (params: SportsBetsRequest) =>
    HttpUtil.call('ibo.query.wager.data', '1.0', params, PageResult.of(IboBet.fromJson)),

  queryUserBrokerageWagerData: (params: UserBetsRequest) =>
    HttpUtil.call(
      'ibo.query.user.brokerage.wager.data',
      '1.0',
      params,
      PageResult.of(IboBet.fromJson),
    ),

  findIboReport: (startDate: string, endDate: string) =>
    HttpUtil.call('ibo.report', '1.0', { startDate, endDate }, GameReport.fromJson),
};
