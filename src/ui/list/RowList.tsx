import type { ReactElement, ReactNode } from 'react';
import { Virtualizer } from 'virtua';
import { PullToRefresh } from './PullToRefresh';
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
  /** Scrolls with the rows, and lives on out of view. */
  readonly header?: ReactElement;
  /** Stands there while there are no rows. */
  readonly placeholder?: ReactNode;
  /** Called when the list is pulled down. */
  readonly onRefresh?: () => void;
  readonly isRefreshing?: boolean;
  readonly children: (row: Row) => ReactElement;
}

/**
 * Rows that are all known at once. Only those near the view are drawn, so only they count down and ask for draws.
 */
export const RowList = <Row,>({
  rows,
  header,
  placeholder,
  onRefresh,
  isRefreshing = false,
  children,
}: Props<Row>) => {
  const items = [...(header ? [header] : []), ...rows.map((row) => ({ row }))];
  const list =
    items.length === 0 ? (
      placeholder
    ) : (
      <Virtualizer
        as="ul"
        data={items}
        item="li"
        keepMounted={header ? [0] : []}
        ssrCount={countFirstRows()}
      >
        {(item) => ('row' in item ? children(item.row) : item)}
      </Virtualizer>
    );
  return (
    <div className={styles.list}>
      {onRefresh ? (
        <PullToRefresh isRefreshing={isRefreshing} onRefresh={onRefresh}>
          {list}
        </PullToRefresh>
      ) : (
        list
      )}
    </div>
  );
};
