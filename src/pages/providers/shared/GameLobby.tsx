import type { ReactNode } from 'react';
import { Loaded } from '../../../ui/page/Loaded';
import { useCode } from '../../../ui/useCode';
import styles from './GameLobby.module.css';

interface PlaceProps {
  /** Under a tab of the game hall, or on the home page, with which the lobby scrolls. */
  readonly place: 'hall' | 'home';
}

type Lobby = (props: PlaceProps) => ReactNode;

/** Hundreds of tiles are nothing to start the client with. */
const lobbies = {
  chess: async (): Promise<Lobby> => (await import('../lobby/ChessIndex')).ChessIndex,
  video: async (): Promise<Lobby> => (await import('../lobby/VideoIndex')).VideoIndex,
  electronic: async (): Promise<Lobby> =>
    (await import('../lobby/ElectronicIndex')).ElectronicIndex,
  sports: async (): Promise<Lobby> => (await import('../lobby/SportsIndexNew')).SportsIndexNew,
};

interface Props extends PlaceProps {
  readonly kind: keyof typeof lobbies;
}

/** The outside games of a kind. */
export const GameLobby = ({ kind, place }: Props) => (
  <div className={place === 'hall' ? styles.hall : undefined}>
    <Loaded load={useCode(lobbies[kind])}>{(Content) => <Content place={place} />}</Loaded>
  </div>
);
