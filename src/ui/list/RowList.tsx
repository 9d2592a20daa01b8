import type { ReactElement, ReactNode } from 'react';
import { Virtualizer } from 'virtua';
import styles from './RowList.module.css';

/** At the least, in rem: a row, and the title and tabs above the list. */
const ROW = 2.3;
const BARS = 2.6;

/**
 * As many as the phone can show. Drawing them before the list has been measured saves a pass; until the first scroll
 * there are no others.
 */
const countFirstRows = () => {
  const rem = Math.min(innerWidth, 540) / 10.8;
  return Math.ceil((innerHeight / rem - BARS) / ROW);
};

interface Props<Row> {
  readonly rows: readonly Row[];
  /** Stands there while there are no rows. */
  readonly placeholder?: ReactNode;
  readonly children: (row: Row) => ReactElement;
}

/**
 * Rows that are all known at once. Only those near the view are drawn, so only they count down and ask for draws.
 */
export const RowList = <Row,>({ rows, placeholder, children }: Props<Row>) => (
  <div className={styles.list}>
    {rows.length === 0 ? (
      placeholder
    ) : (
      <Virtualizer as="ul" data={rows} item="li" ssrCount={countFirstRows()}>
        {children}
      </Virtualizer>
    )}
  </div>
);
