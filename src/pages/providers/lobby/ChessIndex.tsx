import type { CSSProperties } from 'react';
import { ChessGameData } from '../../../domain/providers/ChessGameData';
import { useAppState } from '../../../store/useAppState';
import { Icon } from '../../../ui/Icon';
import { iconDownload } from '../../../ui/icons/common';
import { tapCardGame } from '../shared/tapCardGame';
import styles from './ChessIndex.module.css';
import { GameGrid, GameTile } from './GameGrid';
import { useCardGames } from './useCardGames';

const games = [...ChessGameData.gameInfoMap.values()].filter((game) => !game.hasOpeningHours);

interface Props {
  readonly name: string;
  readonly gameType: number;
}

/** Two cards with the first characters of the game's name. */
const Cards = ({ name }: Pick<Props, 'name'>) => (
  <span className={styles.cards}>
    <span>{name[0]}</span>
    <span>{name[1]}</span>
  </span>
);

/** A game with the progress of its download. */
const CardGame = ({ name, gameType }: Props) => {
  const percent = useAppState((state) => state.chessGameDownloadPercent[gameType]) ?? 100;
  return (
    <GameTile
      name={name}
      // One lock for the whole lobby.
      onPress={() => tapCardGame(gameType, false, 'ChessIndex')}
      picture={<Cards name={name} />}
      sign={percent < 0 && <Icon path={iconDownload} size={96} />}
    >
      {percent >= 0 && percent < 100 && (
        <span className={styles.rest} style={{ '--done': `${percent}%` } as CSSProperties} />
      )}
    </GameTile>
  );
};

/** Shows the card games that are always open. The host's engine downloads each one at its first tap. */
export const ChessIndex = () => {
  useCardGames();
  return (
    <div className={styles.lobby}>
      <GameGrid>
        {games.map((game) => (
          <CardGame key={game.gameType} {...game} />
        ))}
      </GameGrid>
    </div>
  );
};
