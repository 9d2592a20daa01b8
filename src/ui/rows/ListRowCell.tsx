import styles from './ListRowCell.module.css';

export interface ItemCell {
  readonly text: string | number;
  /** The share of the row's width. */
  readonly share?: number | undefined;
  /** Aligns the cell to the right, for figures. */
  readonly isFigure?: boolean | undefined;
}

interface Props {
  readonly cells: readonly ItemCell[];
  /** `head` is the row with the column names, `quiet` a row that can't be opened although others can. */
  readonly look?: 'head' | 'quiet' | undefined;
  /** Makes the whole row a button. */
  readonly onOpen?: (() => void) | undefined;
}

/** A row of a table. */
export const ListRowCell = ({ cells, look, onOpen }: Props) => {
  const content = cells.map(({ text, share = 1, isFigure = false }, column) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: cells are identified by their column.
    <span data-figure={isFigure} key={column} style={{ flexGrow: share }}>
      {text}
    </span>
  ));
  return onOpen ? (
    <button className={styles.row} onClick={onOpen} type="button">
      {content}
    </button>
  ) : (
    <div className={styles.row} data-look={look}>
      {content}
    </div>
  );
};
