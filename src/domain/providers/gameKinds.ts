import { type ProviderName, providers } from './providers';

/** The kinds of outside games that several providers have, and who has them, in the order of their tabs. */
export const gameKinds = {
  electronic: { name: '电子', providers: ['pg', 'bb', 'ag', 'jdb'] },
  video: { name: '视讯', providers: ['ag', 'bb'] },
  sports: { name: '体育', providers: ['ibo', 'sbo'] },
} as const satisfies Record<string, { name: string; providers: readonly ProviderName[] }>;

export type GameKind = keyof typeof gameKinds;

/** The title of a tab with one provider's games of a kind. */
export const nameGames = (provider: ProviderName, kind: GameKind) =>
  `${providers[provider].name}${gameKinds[kind].name}`;
