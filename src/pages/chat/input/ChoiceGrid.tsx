import type { ReactNode } from 'react';
import { Virtualizer } from 'virtua';
import styles from './ChoiceGrid.module.css';

/** The number of rows that a panel shows. The others render when they come near, so that the panel opens at once. */
const FIRST_ROWS = 4;

interface Props {
  readonly choices: readonly string[];
  /** The number of buttons in a row, if each is large enough for a finger. */
  readonly columns: number;
  readonly onChoose: (choice: string) => void;
  readonly children: (choice: string) => ReactNode;
}

/** A grid of square buttons. */
export const ChoiceGrid = ({ choices, columns, onChoose, children }: Props) => {
  const length = Math.min(columns, Math.floor(innerWidth / 44));
  const rows = Array.from({ length: Math.ceil(choices.length / length) }, (_, place) =>
    choices.slice(place * length, (place + 1) * length),
  );
  return (
    <div className={styles.grid}>
      <Virtualizer data={rows} ssrCount={FIRST_ROWS}>
        {(row) => (
          <div
            className={styles.row}
            key={row[0]}
            style={{ gridTemplateColumns: `repeat(${length}, 1fr)` }}
          >
            {row.map((choice) => (
              <button key={choice} onClick={() => onChoose(choice)} type="button">
                {children(choice)}
              </button>
            ))}
          </div>
        )}
      </Virtualizer>
    </div>
  );
};
