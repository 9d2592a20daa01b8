import type { CSSProperties } from 'react';
import { ChessGameData } from '../../../domain/providers/ChessGameData';
import { useAppState } from '../../../store/useAppState';
import { Icon } from '../../../ui/Icon';
import { iconDownload } from '../../../ui/icons/common';
import { tapCardGame } from '../shared/tapCardGame';
import styles from './ChessIndex.module.css';
import { GameGrid, GameTile } from './GameGrid';
import { useCardGames } from './useCardGames';

const games = [...ChessGameData.gameInfoMap.values()].filter((game) => game.animationIcon);

interface Props {
  readonly name: string;
  readonly gameType: number;
}

/** A game with the state of its download: still to come, or how much of it is here. */
const CardGame = ({ name, gameType }: Props) => {
  const percent = useAppState((state) => state.chessGameDownloadPercent[gameType]) ?? 100;
  return (
    <GameTile
      name={name}
      // The whole lobby starts one game at a time.
      onPress={() => tapCardGame(gameType, false, 'ChessIndex')}
      sign={percent < 0 && <Icon path={iconDownload} size={96} />}
    >
      {percent >= 0 && percent < 100 && (
        <span className={styles.rest} style={{ '--done': `${percent}%` } as CSSProperties} />
      )}
    </GameTile>
  );
};

/** The card games that are open all day. They run in the host's own engine, which fetches each when it is wanted. */
export const ChessIndex = () => {
  useCardGames();
  return (
    <GameGrid>
      {games.map((game) => (
        <CardGame key={game.gameType} {...game} />
      ))}
    </GameGrid>
  );
};
