import type { Money } from '../../domain/money/Money';
import type { PageNumber } from '../../domain/paging/Paginator';
import type { ProviderName } from '../../domain/providers/providers';
import type { GameReport } from '../../domain/reports/GameReport';
import { DateRange } from '../../domain/time/DateRange';
import { ThirdGameAgApi } from '../../server/apis/ThirdGameAgApi';
import { ThirdGameBBliveApi } from '../../server/apis/ThirdGameBBliveApi';
import { ThirdGameChessGameApi } from '../../server/apis/ThirdGameChessGameApi';
import { ThirdGameIBOApi } from '../../server/apis/ThirdGameIBOApi';
import { ThirdGameJDBApi } from '../../server/apis/ThirdGameJDBApi';
import { ThirdGamePGGameApi } from '../../server/apis/ThirdGamePGGameApi';
import { ThirdGameSBOApi } from '../../server/apis/ThirdGameSBOApi';

/** Selects the member's own bets. Only sports and card games filter by days, and only sports separate open bets. */
export interface OwnBetsRequest extends DateRange {
  readonly currentPage: PageNumber;
  readonly isSettled?: boolean;
}

/** Selects a page of all bets. */
type NextPage = Pick<OwnBetsRequest, 'currentPage'>;

/** Selects bets of invited users; an empty name selects all users. */
export interface InvitedBetsRequest extends DateRange {
  readonly currentPage: PageNumber;
  readonly userName: string;
}

/** AG and BB separate electronic games from live tables. */
type CasinoKind = 'electronic' | 'video';

/** The calls for a member's wallet. Both transfers move all money. */
export interface WalletCalls {
  /** Creates the member's account with the provider, without which transfers fail. */
  readonly prepare?: () => Promise<unknown>;
  readonly findBalance?: () => Promise<Money>;
  readonly moveIn?: (sessionId?: string) => Promise<void>;
  readonly moveOut: (sessionId?: string) => Promise<void>;
}

/** The server calls for one provider. */
interface ProviderCalls {
  readonly wallet: WalletCalls;
  /** Loads the member's totals for a kind of games, or for all games of the provider. */
  readonly findReport: (days: DateRange, kind?: CasinoKind) => Promise<GameReport>;
  readonly findBets: (request: OwnBetsRequest, kind: CasinoKind) => Promise<unknown>;
  readonly findInvitedBets: (request: InvitedBetsRequest, kind: CasinoKind) => Promise<unknown>;
}

const readInvited = ({ currentPage, userName, ...days }: InvitedBetsRequest) => ({
  ...DateRange.toTimes(days),
  currentPage,
  userName,
});

const readSports = ({ currentPage, isSettled, ...days }: OwnBetsRequest) => {
  const { startTime, endTime } = DateRange.toSeconds(days);
  return {
    currentPage,
    dateStart: startTime,
    dateEnd: endTime,
    settle: isSettled ? ('1' as const) : ('0' as const),
  };
};

/** The codes of AG and BB for kinds of games, in lists of bets and in reports. */
const agBets = { electronic: 2, video: 1 } as const;
const agReports = { electronic: '2', video: '1,3', all: '1,2,3' };
const bbBets = { electronic: '5', video: '3' } as const;
const bbReports = { electronic: '5', video: '3,99', all: '3,5,99' };

export const providerCalls = {
  ag: {
    wallet: {
      prepare: ThirdGameAgApi.checkOrCreateGameAccount,
      findBalance: ThirdGameAgApi.getBalance,
      moveIn: ThirdGameAgApi.transferCreditInAg,
      moveOut: ThirdGameAgApi.transferCreditOutAg,
    },
    findReport: ({ startDate, endDate }: DateRange, kind?: CasinoKind) =>
      ThirdGameAgApi.findAgReport(startDate, endDate, agReports[kind ?? 'all']),
    findBets: ({ currentPage }: NextPage, kind: CasinoKind) =>
      ThirdGameAgApi.queryBr({ gameKind: agBets[kind], currentPage }),
    findInvitedBets: (request: InvitedBetsRequest, kind: CasinoKind) =>
      ThirdGameAgApi.queryUserBrokerageBr({ gameKind: agBets[kind], ...readInvited(request) }),
  },
  ibo: {
    wallet: {
      prepare: ThirdGameIBOApi.checkOrCreateGameAccount,
      findBalance: ThirdGameIBOApi.getBalance,
      moveIn: ThirdGameIBOApi.deposit,
      moveOut: ThirdGameIBOApi.withdraw,
    },
    findReport: ({ startDate, endDate }: DateRange) =>
      ThirdGameIBOApi.findIboReport(startDate, endDate),
    findBets: (request: OwnBetsRequest) => ThirdGameIBOApi.queryWagerData(readSports(request)),
    findInvitedBets: (request: InvitedBetsRequest) =>
      ThirdGameIBOApi.queryUserBrokerageWagerData(readInvited(request)),
  },
  bb: {
    wallet: {
      prepare: ThirdGameBBliveApi.createSession,
      findBalance: ThirdGameBBliveApi.getBalance,
      moveIn: ThirdGameBBliveApi.transferIn,
      moveOut: ThirdGameBBliveApi.transferOut,
    },
    findReport: ({ startDate, endDate }: DateRange, kind?: CasinoKind) =>
      ThirdGameBBliveApi.findBBliveReport(startDate, endDate, bbReports[kind ?? 'all']),
    findBets: ({ currentPage }: NextPage, kind: CasinoKind) =>
      ThirdGameBBliveApi.betRecord({ gamekind: bbBets[kind], currentPage }),
    findInvitedBets: (request: InvitedBetsRequest, kind: CasinoKind) =>
      ThirdGameBBliveApi.queryUserBrokerageBetRecord({
        gamekind: bbBets[kind],
        ...readInvited(request),
      }),
  },
  chess: {
    wallet: {
      prepare: ThirdGameChessGameApi.loginOrRegister,
      findBalance: ThirdGameChessGameApi.checkMoney,
      moveIn: ThirdGameChessGameApi.transferIn,
      moveOut: ThirdGameChessGameApi.transferOut,
    },
    findReport: ({ startDate, endDate }: DateRange) =>
      ThirdGameChessGameApi.findReport(startDate, endDate),
    findBets: ({ currentPage, ...days }: OwnBetsRequest) =>
      ThirdGameChessGameApi.gameRecordList({ ...DateRange.toSeconds(days), page: currentPage }),
    findInvitedBets: (request: InvitedBetsRequest) =>
      ThirdGameChessGameApi.queryUserBrokerageBetRecord({
        ...readInvited(request),
        ...DateRange.toSeconds(request),
      }),
  },
  pg: {
    wallet: {
      findBalance: ThirdGamePGGameApi.checkBalance,
      moveIn: ThirdGamePGGameApi.transferIn,
      moveOut: ThirdGamePGGameApi.transferOut,
    },
    findReport: ({ startDate, endDate }: DateRange) =>
      ThirdGamePGGameApi.findPGGameReport(startDate, endDate),
    findBets: ({ currentPage }: NextPage) => ThirdGamePGGameApi.betRecord(currentPage),
    findInvitedBets: (request: InvitedBetsRequest) =>
      ThirdGamePGGameApi.brokerage(readInvited(request)),
  },
  sbo: {
    wallet: { moveOut: ThirdGameSBOApi.transferOut },
    findReport: ({ startDate, endDate }: DateRange) =>
      ThirdGameSBOApi.findJDBGameReport(startDate, endDate),
    findBets: (request: OwnBetsRequest) => ThirdGameSBOApi.betRecord(readSports(request)),
    findInvitedBets: (request: InvitedBetsRequest) =>
      ThirdGameSBOApi.brokerage(readInvited(request)),
  },
  jdb: {
    wallet: {
      findBalance: ThirdGameJDBApi.checkBalance,
      moveIn: ThirdGameJDBApi.transferIn,
      moveOut: ThirdGameJDBApi.transferOut,
    },
    findReport: ({ startDate, endDate }: DateRange) =>
      ThirdGameJDBApi.findJDBGameReport(startDate, endDate),
    findBets: ({ currentPage }: NextPage) => ThirdGameJDBApi.betRecord(currentPage),
    findInvitedBets: (request: InvitedBetsRequest) =>
      ThirdGameJDBApi.brokerage(readInvited(request)),
  },
} satisfies Record<ProviderName, ProviderCalls>;
