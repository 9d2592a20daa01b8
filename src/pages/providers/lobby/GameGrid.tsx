import type { ReactNode } from 'react';
import styles from './GameGrid.module.css';

interface TileProps {
  readonly name: string;
  readonly onPress: () => void;
  /** Replaces the first characters of the name in the emblem. */
  readonly picture?: ReactNode;
  /** Like `picture`, but on a plain background. */
  readonly sign?: ReactNode;
  /** Covers the emblem. */
  readonly children?: ReactNode;
}

/** A provider's game. The emblem is made of its name, since hundreds of pictures would load slowly. */
export const GameTile = ({ name, onPress, picture, sign, children }: TileProps) => (
  <li>
    <button onClick={onPress} type="button">
      <span aria-hidden="true" className={sign ? `${styles.emblem} ${styles.sign}` : styles.emblem}>
        {sign || picture || [...name].slice(0, 2)}
        {children}
      </span>
      <span className={styles.name}>{name}</span>
    </button>
  </li>
);

interface Props {
  /** Shows two wide tiles in a row instead of three. */
  readonly isWide?: boolean;
  readonly children: ReactNode;
}

/** A grid of games. Colours follow the position, so that neighbours differ. */
export const GameGrid = ({ isWide = false, children }: Props) => (
  <ul className={isWide ? `${styles.grid} ${styles.wide}` : styles.grid}>{children}</ul>
);
