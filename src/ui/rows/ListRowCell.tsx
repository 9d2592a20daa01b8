import styles from './ListRowCell.module.css';

export interface ItemCell {
  readonly text: string | number;
  /** Of the width, beside the shares of the other cells. */
  readonly share?: number | undefined;
  /** Stands at the right, in line with the figures above and below. */
  readonly isFigure?: boolean | undefined;
}

interface Props {
  readonly cells: readonly ItemCell[];
  /** `head` names the columns, `quiet` is a row that can't be opened among others that can. */
  readonly look?: 'head' | 'quiet' | undefined;
  /** Makes the whole row one button. */
  readonly onOpen?: (() => void) | undefined;
}

/** One row of a table with columns. */
export const ListRowCell = ({ cells, look, onOpen }: Props) => {
  const content = cells.map(({ text, share = 1, isFigure = false }, column) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: a cell is known by its column alone.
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
