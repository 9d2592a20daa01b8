import type { ReactNode } from 'react';
import styles from './GameGrid.module.css';

interface TileProps {
  readonly name: string;
  readonly onPress: () => void;
  /** Stands in place of the first characters of the name. */
  readonly sign?: ReactNode;
  /** Lies over the emblem. */
  readonly children?: ReactNode;
}

/** A game of an outside provider. Its emblem is its name: a picture for each of hundreds would weigh on the phone. */
export const GameTile = ({ name, onPress, sign, children }: TileProps) => (
  <li>
    <button onClick={onPress} type="button">
      <span aria-hidden="true" className={sign ? `${styles.emblem} ${styles.sign}` : styles.emblem}>
        {sign || [...name].slice(0, 2)}
        {children}
      </span>
      <span className={styles.name}>{name}</span>
    </button>
  </li>
);

interface Props {
  /** Two wide tiles in a row in place of three. */
  readonly isWide?: boolean;
  readonly children: ReactNode;
}

/** Games beside and below each other. A tile's place decides its colour, so that neighbours differ. */
export const GameGrid = ({ isWide = false, children }: Props) => (
  <ul className={isWide ? `${styles.grid} ${styles.wide}` : styles.grid}>{children}</ul>
);
