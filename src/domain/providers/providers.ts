import type { ThirdGameConfig } from '../settings/ThirdGameConfig';

/** Between which and the main balance members can move money by hand. */
export interface ProviderWallet {
  readonly label: string;
  /** What the questions before a transfer call it. */
  readonly place: string;
  /** Why nothing was moved out is for the member to read. */
  readonly explainsRefusal?: boolean;
}

interface Provider {
  /** With the kind of games behind it, it is the title of a tab: "AG电子". */
  readonly name: string;
  /** The platform's switch, and what a member reads while that is off; the server tells it of others game by game. */
  readonly openedBy?: keyof ThirdGameConfig;
  readonly closedText?: string;
  readonly wallet?: ProviderWallet;
}

/** The companies whose games the client opens, in the order of their wallets. */
export const providers = {
  ag: {
    name: 'AG',
    openedBy: 'openAgGames',
    closedText: '敬请期待',
    wallet: { label: 'AG账户：', place: 'AG平台' },
  },
  ibo: {
    name: '皇冠',
    openedBy: 'openIboGames',
    closedText: '敬请期待',
    wallet: { label: '皇冠体育账户：', place: '皇冠体育账户' },
  },
  bb: {
    name: 'BB',
    openedBy: 'openBBGames',
    closedText: '敬请期待',
    wallet: { label: 'BB账户：', place: 'BB电子账户' },
  },
  chess: {
    name: '棋牌',
    openedBy: 'openChessGames',
    closedText: '系统维护中...',
    wallet: { label: '棋牌账户：', place: '棋牌', explainsRefusal: true },
  },
  pg: { name: 'PG', wallet: { label: 'PG账户：', place: 'PG电子账户' } },
  /** It pays from the main balance; money is only ever brought back from it. */
  sbo: { name: 'SBO', openedBy: 'openIboGames', closedText: '敬请期待' },
  jdb: { name: 'JDB', wallet: { label: 'JDB账户：', place: 'JDB电子账户' } },
} as const satisfies Record<string, Provider>;

export type ProviderName = keyof typeof providers;
