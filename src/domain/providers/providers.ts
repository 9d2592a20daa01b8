import type { ThirdGameConfig } from '../settings/ThirdGameConfig';

/** A wallet that members can move money to and from by hand. */
export interface ProviderWallet {
  readonly label: string;
  /** The wallet's name in the questions before a transfer. */
  readonly place: string;
  /** Whether the member is told why no money could be moved out. */
  readonly explainsRefusal?: boolean;
}

interface Provider {
  /** The beginning of tab titles: "AG" in "AG电子". */
  readonly name: string;
  /**
   * The platform's switch, and the message while it is off. For other providers, the server reports this game by game.
   */
  readonly openedBy?: keyof ThirdGameConfig;
  readonly closedText?: string;
  readonly wallet?: ProviderWallet;
}

/** The providers whose games the client opens, in the order of their wallets. */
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
  /** It plays with the main balance. Money is only moved back from its wallet. */
  sbo: { name: 'SBO', openedBy: 'openIboGames', closedText: '敬请期待' },
  jdb: { name: 'JDB', wallet: { label: 'JDB账户：', place: 'JDB电子账户' } },
} as const satisfies Record<string, Provider>;

export type ProviderName = keyof typeof providers;
