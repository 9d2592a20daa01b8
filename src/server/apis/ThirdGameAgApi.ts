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

/** 1 live video, 2 electronic games. */
type GameKind = { gameKind: 1 | 2 };

export const ThirdGameAgApi = {
  checkOrCreateGameAccount: () =>
    HttpUtil.call('ag.check.or.create.game.account', '1.0', {}, readNothing),

  getBalance: () => HttpUtil.call('ag.get.balance', '1.0', {}, Money.fromJson),
  transferCreditInAg: moveAll('ag.transfer.credit.in'),
  transferCreditOutAg: moveAll('ag.transfer.credit.out'),

  /** Returns the game's address. `dm` is the platform server's host, with its port unless it is the default. */
  forwardGame: (gameType: string, dm: string) =>
    HttpUtil.call('ag.forwardGame', '1.0', { gameType, dm }, asText),

  queryBr: (params: GameKind & { currentPage: PageNumber }) =>
    HttpUtil.call('ag.query.br', '1.0', params, PageResult.of(GameBet.fromJson)),

  queryUserBrokerageBr: (params: GameKind & UserBetsRequest) =>
    HttpUtil.call('ag.query.user.brokerage.br', '1.0', params, PageResult.of(GameBet.fromJson)),

  /** `gameKind` is a list with commas. All kinds count if it is omitted. */
  findAgReport: (startDate: string, endDate: string, gameKind?: string) =>
    HttpUtil.call(
      'ag.query.report',
      '1.0',
      { startDate, endDate, ...(gameKind && { gameKind }) },
      GameReport.fromJson,
    ),
};
