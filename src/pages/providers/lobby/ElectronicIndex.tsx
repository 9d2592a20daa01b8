/*
 * Shows the games of `electronicSections` in tabs and starts one at a tap. `place` picks both the
 * set of tabs and the style around them. Each tile finds the starter of its platform in `launch`,
 * and the closing tile of a tab, if it has one, takes its starter from `launchLobby`.
 */
import {
  type ElectronicGame,
  type ElectronicPlatform,
  electronicSections,
} from '../../../domain/providers/electronicGames';
import { Icon } from '../../../ui/Icon';
import { iconMore } from '../../../ui/icons/common';
import { Tabs } from '../../../ui/list/Tabs';
import { ThirdGameUtils } from '../shared/ThirdGameUtils';
import styles from './ElectronicIndex.module.css';
import { GameGrid, GameTile } from './GameGrid';

/**
 * The record type demands an entry for each platform, so a new one doesn't compile until it can be
 * started here and in `launchLobby`.
 */
const launch: Readonly<Record<ElectronicPlatform, (code: string) => void>> = {
  pg: (code) => ThirdGameUtils.forwardGamePGGameHTML(Number(code)),
  jdb: ThirdGameUtils.forwardGameJDBGame,
  // The start of the code decides the method: "38001" goes to `GameUrlBy38`, "5005" to
  // `GameUrlBy5`.
  bb: (gametype) =>
    ThirdGameUtils.forwardGameBBliveGame({
      uriMethod: gametype.startsWith('380') ? 'GameUrlBy38' : 'GameUrlBy5',
      gametype,
    }),
  ag: ThirdGameUtils.forwardGameAgGame,
};

const launchLobby: Readonly<Record<ElectronicPlatform, () => void>> = {
  pg: ThirdGameUtils.forwardGamePGLobby,
  jdb: ThirdGameUtils.forwardGameJDBLobby,
  bb: () => ThirdGameUtils.forwardGameBBliveGame({ uriMethod: 'LobbyUrl', activeSite: 'casino' }),
  // Takes the same path as a single game, so the loading box shows the text for a game, not for a
  // lobby.
  ag: () => ThirdGameUtils.forwardGameAgGame('500'),
};

interface GamesProps {
  readonly games: readonly ElectronicGame[];
  readonly more?: ElectronicPlatform;
}

const Games = ({ games, more }: GamesProps) => (
  <div className={styles.games}>
    <GameGrid>
      {games.map(({ platform, code, name }) => (
        <GameTile key={platform + code} name={name} onPress={() => launch[platform](code)} />
      ))}
      {more && (
        <GameTile
          name="查看更多"
          onPress={launchLobby[more]}
          sign={<Icon path={iconMore} size={96} />}
        />
      )}
    </GameGrid>
  </div>
);

/** Shows slot and fishing games by provider. */
export const ElectronicIndex = ({ place }: { readonly place: keyof typeof electronicSections }) => (
  <div className={styles[place]}>
    <Tabs
      canSwipe={false}
      look="rail"
      tabs={electronicSections[place].map(({ value, label, ...games }) => ({
        value,
        label,
        content: <Games {...games} />,
      }))}
    />
  </div>
);
