import type { ReactNode } from 'react';
import { Loaded } from '../../../ui/page/Loaded';
import { useLoad } from '../../../ui/useLoad';

/** Where a lobby stands: under a tab of the game hall, or on the home page, with which it scrolls. */
export type LobbyPlace = 'hall' | 'home';

const lobbies = {
  chess: async () => (await import('../lobby/ChessIndex')).ChessIndex,
  video: async () => (await import('../lobby/VideoIndex')).VideoIndex,
  electronic: async () => (await import('../lobby/ElectronicIndex')).ElectronicIndex,
  sports: async () => (await import('../lobby/SportsIndexNew')).SportsIndexNew,
};

interface Props {
  readonly kind: keyof typeof lobbies;
  readonly place: LobbyPlace;
}

/** The outside games of a kind. Their names and tiles are fetched by whoever wants to see them. */
export const GameLobby = ({ kind, place }: Props) => {
  const lobby = useLoad<(props: { place: LobbyPlace }) => ReactNode>(lobbies[kind]);
  return <Loaded load={lobby}>{(Lobby) => <Lobby place={place} />}</Loaded>;
};
