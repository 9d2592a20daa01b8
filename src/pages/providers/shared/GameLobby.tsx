import type { ReactNode } from 'react';
import { Loaded } from '../../../ui/page/Loaded';
import { useCode } from '../../../ui/useCode';
import styles from './GameLobby.module.css';

interface PlaceProps {
  /** A tab of the game hall, or the home page, which scrolls as a whole. */
  readonly place: 'hall' | 'home';
}

type Lobby = (props: PlaceProps) => ReactNode;

/** Loaded on demand, since they have hundreds of tiles. */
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

/** Shows the outside games of one kind. */
export const GameLobby = ({ kind, place }: Props) => (
  <div className={place === 'hall' ? styles.hall : undefined}>
    <Loaded load={useCode(lobbies[kind])}>{(Content) => <Content place={place} />}</Loaded>
  </div>
);
