import { type ProviderName, providers } from './providers';

/** The kinds of outside games, with their providers in the order of the tabs. */
export const gameKinds = {
  electronic: { name: '电子', providers: ['pg', 'bb', 'ag', 'jdb'] },
  video: { name: '视讯', providers: ['ag', 'bb'] },
  sports: { name: '体育', providers: ['ibo', 'sbo'] },
} as const satisfies Record<string, { name: string; providers: readonly ProviderName[] }>;

export type GameKind = keyof typeof gameKinds;

/** Returns the title of a tab, such as "AG电子". */
export const nameGames = (provider: ProviderName, kind: GameKind) =>
  `${providers[provider].name}${gameKinds[kind].name}`;
